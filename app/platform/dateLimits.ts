import { startOfDay } from 'date-fns';

export type DateLimits = { minimumDate?: Date; maximumDate?: Date };

/** For `limitsNow` of a date field: only the past. */
export const untilNow = (): DateLimits => ({ maximumDate: new Date() });

/** The pickers of some systems keep the day within the limits, but not the time. */
export function withinLimits(date: Date, { minimumDate, maximumDate }: DateLimits): Date {
  if (maximumDate && date > maximumDate) return maximumDate;
  if (minimumDate && date < minimumDate) return minimumDate;
  return date;
}

/** Whether the limits leave no day at all. A system's picker would then offer every day. */
export const isNothingOffered = ({ minimumDate, maximumDate }: DateLimits) =>
  Boolean(minimumDate && maximumDate && startOfDay(minimumDate) > maximumDate);
