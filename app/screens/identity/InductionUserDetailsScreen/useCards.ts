import { useState } from 'react';

import { useLostFiles } from '@/components/media/usePhotos';
import type { TextBlock } from '@/platform/textRecognition';
import type { DriverProfile } from '@/records/account';
import type { AddedToCard, BegunIdentity } from '@/store/slices/unfinishedSlice';

import { convertToDDMMYYYY } from '../cardDates';
import type { CardInfo } from '../cardReading/cardInfo';
import type { CardKind, CardPlace, CardSide } from '../cardReading/determineDocumentType';
import { readCard } from '../cardReading/readCard';
import { cardKinds } from './cardKinds';

export type Card = Omit<AddedToCard, 'info'> & {
  storedPhoto?: string;
  number: string;
  /** "05-03-2031". Anything else isn't a date. */
  expiry: string;
};

export type Cards = Record<CardKind, Card>;

const sides: CardSide[] = ['front', 'back'];

const untouched: AddedToCard = { photos: {}, isSnapping: false, info: {}, isEditing: false };

const photosOf = (cards: BegunIdentity['cards']) =>
  (Object.keys(cards) as CardKind[]).flatMap(kind =>
    sides.flatMap(side => {
      const uri = cards[kind].photos[side];
      return uri ? [{ kind, side, uri }] : [];
    }),
  );

/** The driver's three cards: the stored ones with what was added since. `begun` is from an earlier visit. */
export function useCards(driver: DriverProfile | undefined, begun?: BegunIdentity['cards']) {
  const [added, setAdded] = useState(begun ?? { dl: untouched, tc: untouched, cpc: untouched });

  /** Photos are read side by side, so each change starts from what is there by then. */
  const change = (kind: CardKind, changes: (card: AddedToCard) => Partial<AddedToCard>) =>
    setAdded(cards => ({ ...cards, [kind]: { ...cards[kind], ...changes(cards[kind]) } }));

  useLostFiles(begun ? photosOf(begun) : [], ({ kind, side }) =>
    change(kind, ({ photos }) => ({
      photos: { ...photos, [side]: undefined },
      snapshot: undefined,
      isSnapping: false,
    })),
  );

  function cardOf(kind: CardKind): Card {
    const { photo, number, expiry } = cardKinds[kind].stored;
    const { info, ...additions } = added[kind];
    return {
      ...additions,
      storedPhoto: driver?.[photo],
      number: info.c_no ?? driver?.[number] ?? '',
      expiry: info.expiry ?? convertToDDMMYYYY(driver?.[expiry]),
    };
  }

  return {
    cards: { dl: cardOf('dl'), tc: cardOf('tc'), cpc: cardOf('cpc') } satisfies Cards,
    added,
    isAnythingAdded: Object.values(added).some(({ photos, info }) =>
      Object.values({ ...photos, ...info }).some(Boolean),
    ),

    placePhoto: ({ kind, side }: CardPlace, photo: string, blocks: TextBlock[]) =>
      change(kind, ({ photos: held, info }) => {
        const photos = { ...held, [side]: photo };
        return {
          photos,
          snapshot: undefined,
          isSnapping: Boolean(photos.front && photos.back),
          info: { ...info, ...readCard({ kind, side }, blocks, Boolean(held.front)) },
          isEditing: true,
        };
      }),

    changeInfo: (kind: CardKind, info: CardInfo) =>
      change(kind, card => ({ info: { ...card.info, ...info } })),

    /** Without a picture, the photos have to be taken again. */
    keepSnapshot: (kind: CardKind, snapshot: string | undefined) =>
      change(kind, () => ({ snapshot, isSnapping: false })),

    editCard: (kind: CardKind) => change(kind, () => ({ isEditing: true })),
    keepStoredCard: (kind: CardKind) => change(kind, () => untouched),
  };
}
