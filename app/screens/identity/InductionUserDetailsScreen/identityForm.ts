import type { FormParts, UploadFile } from '@/utils/formParts';

import { parseDateOfBirth } from '../cardDates';
import type { CardKind } from '../cardReading/determineDocumentType';
import type { Card, Cards } from './useCards';

/** What the driver still has to add: the selfie, a card's photos, its number and expiry. */
export type Gap = 'selfie' | `${CardKind}Photos` | `${CardKind}Details`;

/** New photos count only as their common picture, also where there is a stored one. */
const hasPhotos = ({ storedPhoto, photos, snapshot }: Card) =>
  Boolean(snapshot || (storedPhoto && !photos.front && !photos.back));

const gapsOfCard = (kind: CardKind, card: Card): Gap[] => [
  ...(hasPhotos(card) ? [] : [`${kind}Photos` as const]),
  ...(card.number.trim() && parseDateOfBirth(card.expiry) ? [] : [`${kind}Details` as const]),
];

/** In the order of the screen. What it marks in red and what holds the upload back are the same. */
export const gapsOf = ({ dl, tc, cpc }: Cards, hasSelfie: boolean): Gap[] => [
  ...(hasSelfie ? [] : ['selfie' as const]),
  ...gapsOfCard('dl', dl),
  ...gapsOfCard('tc', tc),
  ...gapsOfCard('cpc', cpc),
];

/** British licence numbers are that long; shorter ones are Romanian. */
const shortestBritish = 15;

const slashed = (expiry: string) => expiry.replaceAll('-', '/');

const photoPart = (name: string, fileName: string, { snapshot }: Card): FormParts =>
  snapshot ? [[name, { uri: snapshot, type: 'image/jpeg', name: fileName }]] : [];

/** The body that goes to the back end. Photos that are stored there already aren't sent again. */
export const driverIdentityForm = ({ dl, tc, cpc }: Cards, selfie: UploadFile | undefined): FormParts => [
  ...(selfie ? ([['selfie', selfie]] satisfies FormParts) : []),
  ['license_number', dl.number],
  ['license_expiry', slashed(dl.expiry)],
  ['driving_license_nation', dl.number.length >= shortestBritish ? 'gb' : 'ro'],
  ['cpc_number', cpc.number],
  ['cpc_expiry', slashed(cpc.expiry)],
  ['tacho_card_number', tc.number],
  ['tacho_expiry', slashed(tc.expiry)],
  ...photoPart('cpc_card', 'cpc_card.png', cpc),
  ...photoPart('license_card', 'licence_card.png', dl),
  ...photoPart('tacho_card', 'tacho_card.png', tc),
];
