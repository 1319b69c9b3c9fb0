import { useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import type { Gap } from './identityForm';

/** Knows where each detail is asked for, so that the list can scroll to what is missing. */
export function useGapPlaces() {
  const list = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const places = useRef<Partial<Record<Gap, View | null>>>({});

  return {
    list,
    content,
    setPlace(gap: Gap, place: View | null) {
      places.current[gap] = place;
    },
    scrollToField(gap: Gap) {
      if (!content.current) return;
      places.current[gap]?.measureLayout(content.current, (_x, y) => list.current?.scrollTo({ y }));
    },
  };
}
