import type { CheckQuestion } from '@/records/checks';

import type { AnswerState } from './getAnswerState';
import { isPhotoOnly, takesReadings } from './questionKinds';

/** What is asked for below a question: a defect with its photo, readings without one, or nothing. */
export function getNoteKind(
  question: CheckQuestion,
  { isOk }: AnswerState,
): 'defect' | 'readings' | undefined {
  if (isPhotoOnly(question) || isOk === false) return 'defect';
  return isOk && takesReadings(question) ? 'readings' : undefined;
}
