import { useCallback, useEffect, useRef, useState, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

import { widthRatio } from '@/theme';

/** Space around the cards. */
export const listPadding = widthRatio(4);
export const cardGap = 12;

/** Space that stays above a card after scrolling to it. */
const roomAbove = 20;

/** How long a card stays marked. */
const markedMs = 1500;

/** Scrolls to the cards of the list, and marks them. */
export function useCardPlaces(list: RefObject<ScrollView | null>) {
  const heights = useRef<number[]>([]);
  const scrolled = useRef(0);
  const viewHeight = useRef(0);
  const growing = useRef<{ index: number; byPhoto: boolean }>(undefined);
  const [marked, setMarked] = useState<{ index: number }>();

  useEffect(() => {
    const timer = setTimeout(() => setMarked(undefined), markedMs);
    return () => clearTimeout(timer);
  }, [marked]);

  /** Added up from the heights: a browser doesn't report it when a card moves because another one has grown. */
  const topOf = (index: number) =>
    heights.current.slice(0, index + 1).reduce((top, height) => top + height + cardGap, listPadding);

  const keepInView = useCallback((index: number, byPhoto = false) => {
    growing.current = { index, byPhoto };
  }, []);

  function scrollToEndOf({ index, byPhoto }: { index: number; byPhoto: boolean }) {
    const toEnd = topOf(index) + heights.current[index + 1] + cardGap - viewHeight.current;
    // After a photo, the end of the card comes first, even if its head is then out of view: the driver must see that the
    // photo is there.
    const y = byPhoto ? toEnd : Math.min(toEnd, topOf(index) - roomAbove);
    if (y > scrolled.current) list.current?.scrollTo({ y, animated: true });
  }

  return {
    markedIndex: marked?.index,
    /** The vehicle's header has the index -1. */
    measure(index: number, height: number) {
      heights.current[index + 1] = height;
      const grown = growing.current;
      if (grown?.index !== index) return;
      growing.current = undefined;
      scrollToEndOf(grown);
    },
    /** To be called before a card grows: the list then scrolls to its end. */
    keepInView,
    fit(height: number) {
      viewHeight.current = height;
    },
    follow(y: number) {
      scrolled.current = y;
    },
    /** The first card below the one at the top of the screen. */
    firstBelow: () =>
      heights.current.findIndex((_, index) => topOf(index) > scrolled.current + roomAbove + 1),
    show(index: number | undefined) {
      if (index === undefined) return;
      setMarked({ index });
      list.current?.scrollTo({ y: topOf(index) - roomAbove, animated: true });
    },
  };
}
