import { getDay, getDaysInMonth, startOfMonth } from 'date-fns';

/** Starts of days. An end never stands without a start, nor before it. */
export type DayRange = { start?: Date; end?: Date };

/** The month as a calendar shows it, weeks from Sunday: blanks up to its first day, then its days. */
export function generateMonthDays(month: Date): (Date | null)[] {
  const blanks = getDay(startOfMonth(month));
  return Array.from({ length: blanks + getDaysInMonth(month) }, (_, cell) =>
    cell < blanks ? null : new Date(month.getFullYear(), month.getMonth(), cell - blanks + 1),
  );
}

/** The first press starts a range, the second ends it, the third starts anew. An end before the start is the start. */
export function rangeAfterPress({ start, end }: DayRange, day: Date): DayRange {
  if (!start || end) return { start: day };
  return { start, end: day > start ? day : start };
}

export const isSelected = ({ start, end = start }: DayRange, day: Date) =>
  Boolean(start && end && day >= start && day <= end);
