import { useState } from 'react';

import { toasting } from '@/platform/toasts';

import { useFieldPlaces } from './useFieldPlaces';
import { useUnsent } from './useUnsent';
import { useWindowState } from './useWindowState';

/**
 * What must hold before a record is sent. `message` tells the user; leave it empty where the button is disabled instead.
 */
export type Rule<Values> = {
  field: keyof Values & string;
  isMet: (values: Values) => boolean;
  message: string;
};

/** The field must not be empty. */
export const required = <Values>(field: keyof Values & string, message = ''): Rule<Values> => ({
  field,
  isMet: values => Boolean(values[field]),
  message,
});

/**
 * The values of a form for one record: a vehicle, a driver, a customer. Draw them with `RecordFields`. The record must be
 * there when the form is first drawn: show `InputShimmers` until then. With a name, such as "new customer", the form
 * begins with what `keep` has filed under it.
 */
export function useRecordForm<Values extends object>(start: Values, rules: Rule<Values>[] = [], name = '') {
  const [stored] = useState(start);
  const { unsent, keepUnsent } = useUnsent<Draft<Values>>(name);
  const [{ values, found }, setState] = useWindowState('form', {
    values: {
      ...stored,
      ...unsent?.changes,
      // What somebody has saved since then is newer.
      ...(unsent && pick(stored, differing(stored, unsent.of))),
    },
    found: unsent?.found ?? [],
    isRestored: Boolean(unsent),
  });
  const places = useFieldPlaces<keyof Values & string>();
  const changed = differing(values, stored);
  const broken = rules.filter(({ isMet }) => !isMet(values));

  return {
    values,
    places,
    /** Whether there is something to save. A field that was changed back counts as unchanged. */
    isChanged: changed.length > 0,
    /** The rules that don't hold, in their order. */
    broken,

    /**
     * To be called before saving: tells whether all rules hold. If not, it says the first one that doesn't, or all of
     * them, and scrolls there.
     */
    check({ tellsEach = false } = {}) {
      if (!broken.length) return true;
      places.scrollToField(broken[0].field);
      toasting.showToast(
        (tellsEach ? broken : broken.slice(0, 1)).map(({ message }) => message).join('\n\n'),
      );
      return false;
    },

    /** For the `keep` of `useSave`. */
    keep: () => keepUnsent({ changes: pick(values, changed), found, of: stored }),

    /** Takes what the user has typed or picked. */
    change: (changes: Partial<Values>) =>
      setState(held => ({
        ...held,
        values: { ...held.values, ...changes },
        found: held.found.filter(key => !(key in changes)),
      })),

    /**
     * Fills in what a look-up has found, and takes out what the last one had filled in: `{}` only does the latter. May
     * replace what was typed, but never empties it. What is back after a refusal stays: it was typed after the same
     * look-up.
     */
    fill: (answer: Partial<Values>) =>
      setState(held => {
        const emptied = { ...held.values, ...pick(stored, held.found) };
        const typed = differing(emptied, stored);
        // After an answer, a field without anything found in it was typed, or emptied.
        const isFree = (key: keyof Values) =>
          !held.isRestored || (held.found.length ? held.found.includes(key) : !typed.includes(key));
        const found = (Object.keys(answer) as (keyof Values)[]).filter(key => answer[key] && isFree(key));
        return { values: { ...emptied, ...pick(answer, found) }, found, isRestored: false };
      }),
  };
}

type Draft<Values> = { changes: Partial<Values>; found: (keyof Values)[]; of: Values };

export type RecordForm<Values extends object> = ReturnType<typeof useRecordForm<Values>>;

/** The fields in which two records differ. */
const differing = <Values extends object>(one: Values, other: Values) =>
  (Object.keys({ ...one, ...other }) as (keyof Values)[]).filter(
    key => String(one[key] ?? '') !== String(other[key] ?? ''),
  );

const pick = <Values extends object>(values: Partial<Values>, keys: (keyof Values)[]) =>
  Object.fromEntries(keys.map(key => [key, values[key]])) as Partial<Values>;
