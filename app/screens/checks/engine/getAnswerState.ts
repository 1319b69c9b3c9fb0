import type { CheckAnswer, CheckForm, CheckQuestion } from '@/records/checks';

import { isPhotoOnly } from './questionKinds';

/** What the driver has said to a question so far. */
export type AnswerState = {
  /** null: neither "Okay" nor "Not Okay". */
  isOk: boolean | null;
  /** false: the question starts as not applicable and was answered all the same. */
  isNA: boolean | null;
  desc: string;
  /** As base64, or as the data address that the draft holds. */
  photo?: string;
};

export type CardStatus = 'ok' | 'notok' | 'na' | 'unanswered';

export function getAnswerState(
  question: CheckQuestion,
  stored: CheckAnswer | undefined,
  naQuestions: CheckForm['na_questions'],
): AnswerState {
  const { action, description, picture } = stored ?? {};
  const said = { desc: description ?? '', photo: picture || undefined };
  if (isPhotoOnly(question)) return { ...said, isOk: said.photo ? true : null, isNA: null };
  const isSaid = action === 'yes' || action === 'no';
  return {
    ...said,
    isOk: isSaid ? action === 'yes' : null,
    isNA: naQuestions?.includes(question.id) ? !isSaid : action === 'n/a' || null,
  };
}

/** The state of every question of a form, in its order. */
export function getAnswerStates(
  { questions = [], na_questions }: Partial<CheckForm>,
  stored: CheckAnswer[] = [],
): AnswerState[] {
  const answers = new Map(stored.map(answer => [String(answer.id), answer]));
  return questions.map(question => getAnswerState(question, answers.get(String(question.id)), na_questions));
}

export function getCardStatus({ isOk, isNA }: AnswerState): CardStatus {
  if (isNA) return 'na';
  if (isOk === null) return 'unanswered';
  return isOk ? 'ok' : 'notok';
}

export const isAnswered = ({ isOk, isNA }: AnswerState) => isOk !== null || isNA !== null;
