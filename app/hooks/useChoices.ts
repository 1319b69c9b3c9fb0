import type { Id } from '@/records/common';

import { useAnswer } from './useAnswer';

/** What a picker offers, as the selects take it. */
export type Choices<Option> = { options: Option[]; isLoading: boolean };

/** The options of a picker, by the rules of `useAnswer`: a failure leaves it without options. */
export function useChoices<Option>(
  key: Id | boolean | null | undefined,
  load: () => Promise<Option[] | null | undefined>,
): Choices<Option> {
  const { answer, isLoading } = useAnswer(key, load);
  return { options: answer ?? [], isLoading };
}
