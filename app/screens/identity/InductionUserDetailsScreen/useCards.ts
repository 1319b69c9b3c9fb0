import { useState } from 'react';

import type { TextBlock } from '@/platform/textRecognition';
import type { DriverProfile } from '@/records/account';

import { convertToDDMMYYYY } from '../cardDates';
import type { CardInfo } from '../cardReading/cardInfo';
import type { CardKind, CardPlace, CardSide } from '../cardReading/determineDocumentType';
import { readCard } from '../cardReading/readCard';
import { cardKinds } from './cardKinds';

/** What the driver has added to a card on this screen. */
type Additions = {
  photos: Partial<Record<CardSide, string>>;
  /** Both photos in one picture, which is sent. */
  snapshot?: string;
  /** That picture is being taken. */
  isSnapping: boolean;
  /** The details that were read or typed. For missing ones, the stored card counts. */
  info: CardInfo;
  /** New photos are wanted, although there are stored ones. */
  isEditing: boolean;
};

export type Card = Omit<Additions, 'info'> & {
  storedPhoto?: string;
  number: string;
  /** "05-03-2031". Anything else isn't a date. */
  expiry: string;
};

export type Cards = Record<CardKind, Card>;

export type AddedToCards = Record<CardKind, Additions>;

const untouched: Additions = { photos: {}, isSnapping: false, info: {}, isEditing: false };

/** The driver's three cards: the stored ones with what was added since. `begun` is from an earlier visit. */
export function useCards(driver: DriverProfile | undefined, begun?: AddedToCards) {
  const [added, setAdded] = useState(begun ?? { dl: untouched, tc: untouched, cpc: untouched });

  /** Photos are read at the same time, so each change is based on the latest state. */
  const change = (kind: CardKind, changes: (card: Additions) => Partial<Additions>) =>
    setAdded(cards => ({ ...cards, [kind]: { ...cards[kind], ...changes(cards[kind]) } }));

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
    isAnythingAdded: Object.values(added).some(
      ({ photos, info }) => Object.keys({ ...photos, ...info }).length > 0,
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
