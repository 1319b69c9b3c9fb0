import type { CheckForm, CheckQuestion } from '@/records/checks';

import { isAnswered, type AnswerState } from './getAnswerState';
import { isPhotoOnly } from './questionKinds';

/** A defect needs its words, a photo question its photo, and any other question an answer. */
export function isComplete(question: CheckQuestion, state: AnswerState): boolean {
  if (isPhotoOnly(question)) return Boolean(state.photo);
  if (state.isOk === false) return state.desc.trim() !== '';
  return isAnswered(state);
}

/** Index of the first question, from a given one on, that a report can't go out with; none when all are complete. */
export function findFirstInvalidCard(
  { questions = [] }: Partial<CheckForm>,
  states: AnswerState[],
  from = 0,
): number | undefined {
  const index = questions.findIndex((question, i) => i >= from && !isComplete(question, states[i]));
  return index < 0 ? undefined : index;
}
