import { createRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';

/** Room above the field, for its name. */
const margin = 20;

function placesOf<Field extends string>() {
  const fields: Partial<Record<Field, View | null>> = {};
  const list = createRef<ScrollView>();
  const content = createRef<View>();
  return {
    /** For the scrolling list, and for the one view in it: `FormBody` takes both as `places`. */
    list,
    content,
    /** For the `ref` of the view around each field, which needs `collapsable={false}`. */
    setPlace(field: Field, place: View | null) {
      fields[field] = place;
    },
    scrollToField(field: Field) {
      if (!content.current) return;
      fields[field]?.measureLayout(content.current, (_x, y) =>
        list.current?.scrollTo({ y: Math.max(0, y - margin) }),
      );
    },
  };
}

/** Knows where each field of a scrolling form stands, and scrolls to the one that has to be mended. */
export const useFieldPlaces = <Field extends string>() => useState(() => placesOf<Field>())[0];

export type FieldPlaces = Pick<ReturnType<typeof useFieldPlaces>, 'list' | 'content'>;
