import type { FirstDocument } from '../owners/documentType';
import { isDue, readDay, type DayText } from '../days';

/**
 * A first document is overdue once its day has come, unless a later document has moved the date. With `judgesAlone`, also
 * if the date that counts now isn't known.
 */
export function isFirstOverdue({ due, currentDue }: FirstDocument, judgesAlone = false): boolean {
  const day = readDay(due);
  if (!day || !isDue(day)) return false;
  return currentDue ? Number(readDay(currentDue)) === Number(day) : judgesAlone;
}

/**
 * The newest document of a type is overdue once its day has come, if that is the date that counts now. With
 * `mayHoldLonger`, also if it is a later date.
 */
export function isLaterOverdue(due: DayText, reference: DayText, mayHoldLonger = false): boolean {
  const day = readDay(due);
  const counting = readDay(reference);
  if (!day || !counting || !isDue(day)) return false;
  return mayHoldLonger ? day >= counting : Number(day) === Number(counting);
}
