import { useCallback, useEffect, useRef, useState, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

import { widthRatio } from '@/theme';

/** Around the cards of the list, and between them. */
export const listPadding = widthRatio(4);
export const cardGap = 12;

/** Room that is left above a card that was scrolled to. */
const roomAbove = 20;

/** How long a card stays marked that held the report up. */
const markedMs = 1500;

/** Brings a card of the list into view and marks it. */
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

  /** Counted up from the heights: a browser doesn't tell when a card is moved by one above it. */
  const topOf = (index: number) =>
    heights.current.slice(0, index + 1).reduce((top, height) => top + height + cardGap, listPadding);

  const keepInView = useCallback((index: number, byPhoto = false) => {
    growing.current = { index, byPhoto };
  }, []);

  function scrollToEndOf({ index, byPhoto }: { index: number; byPhoto: boolean }) {
    const toEnd = topOf(index) + heights.current[index + 1] + cardGap - viewHeight.current;
    // A photo says that it was taken by being seen: it comes before the head of a high card.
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
    /** What a card will have more in a moment comes into view with it. */
    keepInView,
    fit(height: number) {
      viewHeight.current = height;
    },
    follow(y: number) {
      scrolled.current = y;
    },
    /** The first card that begins below the one at the top of the screen. */
    firstBelow: () =>
      heights.current.findIndex((_, index) => topOf(index) > scrolled.current + roomAbove + 1),
    show(index: number | undefined) {
      if (index === undefined) return;
      setMarked({ index });
      list.current?.scrollTo({ y: topOf(index) - roomAbove, animated: true });
    },
  };
}
