import type { CheckAnswer, CheckQuestion, YesNo } from '@/records/checks';
import { toJpegDataUrl } from '@/utils/jpegDataUrls';

import type { AnswerState } from './getAnswerState';
import { isPhotoOnly } from './questionKinds';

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
