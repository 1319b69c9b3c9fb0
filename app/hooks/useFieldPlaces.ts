import { useRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** Room above the field, for its name. */
const margin = 20;

/** Knows where each field of a scrolling form stands, and scrolls to the one that has to be mended. */
export function useFieldPlaces<Field extends string>() {
  const list = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const places = useRef<Partial<Record<Field, View | null>>>({});

  return {
    /** For the scrolling list, and for the one view in it: `FormBody` takes both as `places`. */
    list,
    content,
    /** For the `ref` of the view around each field, which needs `collapsable={false}`. */
    setPlace(field: Field, place: View | null) {
      places.current[field] = place;
    },
    scrollToField(field: Field) {
      if (!content.current) return;
      places.current[field]?.measureLayout(content.current, (_x, y) =>
        list.current?.scrollTo({ y: Math.max(0, y - margin) }),
      );
    },
  };
}

export type FieldPlaces = Pick<ReturnType<typeof useFieldPlaces>, 'list' | 'content'>;
