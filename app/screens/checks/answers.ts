import type { CheckAnswer, CheckForm, CheckQuestion, YesNo } from '@/records/checks';
import { toJpegDataUrl } from '@/utils/jpegDataUrls';

import { isPhotoOnly, takesReadings } from './questions';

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

/** A defect needs its words, a photo question its photo, and any other question an answer. */
export function isComplete(question: CheckQuestion, state: AnswerState): boolean {
  if (isPhotoOnly(question)) return Boolean(state.photo);
  if (state.isOk === false) return state.desc.trim() !== '';
  return isAnswered(state);
}

/** Index of the first question, from `from` on, whose answer isn't complete. */
export function findFirstInvalidCard(
  { questions = [] }: Partial<CheckForm>,
  states: AnswerState[],
  from = 0,
): number | undefined {
  const index = questions.findIndex((question, i) => i >= from && !isComplete(question, states[i]));
  return index < 0 ? undefined : index;
}

/** What is asked for below a question: a defect with its photo, readings without one, or nothing. */
export function getNoteKind(
  question: CheckQuestion,
  { isOk }: AnswerState,
): 'defect' | 'readings' | undefined {
  if (isPhotoOnly(question) || isOk === false) return 'defect';
  return isOk && takesReadings(question) ? 'readings' : undefined;
}

function actionOf(question: CheckQuestion, { isOk, isNA }: AnswerState): YesNo {
  if (isPhotoOnly(question) || isOk) return 'yes';
  return isOk === null && isNA ? 'n/a' : 'no';
}

/** An answer as the draft keeps it and the back end takes it. */
export const toCheckAnswer = (question: CheckQuestion, state: AnswerState): CheckAnswer => ({
  ...question,
  action: actionOf(question, state),
  picture: toJpegDataUrl(state.photo),
  description: state.desc,
});

/** `part` in whole percent of `total`. */
export const getPercentage = (total: number, part: number): number =>
  total ? Math.round((part / total) * 100) : 0;
