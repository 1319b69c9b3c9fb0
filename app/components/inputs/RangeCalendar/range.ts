import { getDay, getDaysInMonth, startOfMonth } from 'date-fns';

/** Both ends are midnights. There is no end without a start, and none before it. */
export type DayRange = { start?: Date; end?: Date };

/** The days of a month in weeks from Sunday, with blanks before the first one. */
export function generateMonthDays(month: Date): (Date | null)[] {
  const blanks = getDay(startOfMonth(month));
  return Array.from({ length: blanks + getDaysInMonth(month) }, (_, cell) =>
    cell < blanks ? null : new Date(month.getFullYear(), month.getMonth(), cell - blanks + 1),
  );
}

/**
 * The first press sets the start, the second one the end, the third one begins anew. A day before the start becomes the
 * start.
 */
export function rangeAfterPress({ start, end }: DayRange, day: Date): DayRange {
  if (!start || end) return { start: day };
  return { start, end: day > start ? day : start };
}

export const isSelected = ({ start, end = start }: DayRange, day: Date) =>
  Boolean(start && end && day >= start && day <= end);
