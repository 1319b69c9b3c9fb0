import type { Id } from '@/records/common';

import { useAnswer } from './useAnswer';

/** What a picker offers. The selects take it whole, and so know a list that is on its way or failed from an empty one. */
export type Choices<Option> = {
  options: Option[];
  isLoading: boolean;
  hasFailed: boolean;
  /** Asks again after a failure: a select does so when it is opened. */
  retry: () => void;
};

/** The options of a picker, by the rules of `useAnswer`: `undefined` is a failure, `null` an answer without options. */
export function useChoices<Option>(
  key: Id | boolean | null | undefined,
  load: () => Promise<Option[] | null | undefined>,
): Choices<Option> {
  const { answer, ...state } = useAnswer(key, load);
  return { options: answer ?? [], ...state };
}
