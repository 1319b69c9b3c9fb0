import type { FormParts, UploadFile } from '@/utils/formParts';

import { parseDateOfBirth } from '../cardDates';
import type { CardKind } from '../cardReading/determineDocumentType';
import type { Card, Cards } from './useCards';

/** Something that is missing: the selfie, or a card's photos or details. */
export type Gap = 'selfie' | `${CardKind}Photos` | `${CardKind}Details`;

/** A card with new photos needs their common picture, even if there is a stored one. */
const hasPhotos = ({ storedPhoto, photos, snapshot }: Card) =>
  Boolean(snapshot || (storedPhoto && !photos.front && !photos.back));

const gapsOfCard = (kind: CardKind, card: Card): Gap[] => [
  ...(hasPhotos(card) ? [] : [`${kind}Photos` as const]),
  ...(card.number.trim() && parseDateOfBirth(card.expiry) ? [] : [`${kind}Details` as const]),
];

/** Everything that is missing, in the order of the screen. It is marked in red, and keeps the form from being sent. */
export const gapsOf = ({ dl, tc, cpc }: Cards, hasSelfie: boolean): Gap[] => [
  ...(hasSelfie ? [] : ['selfie' as const]),
  ...gapsOfCard('dl', dl),
  ...gapsOfCard('tc', tc),
  ...gapsOfCard('cpc', cpc),
];

/** British licence numbers have at least so many characters; shorter ones are Romanian. */
const shortestBritish = 15;

const slashed = (expiry: string) => expiry.replaceAll('-', '/');

const photoPart = (name: string, fileName: string, { snapshot }: Card): FormParts =>
  snapshot ? [[name, { uri: snapshot, type: 'image/jpeg', name: fileName }]] : [];

/** The body of the request, without photos that the back end already has. */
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
