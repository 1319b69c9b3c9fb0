import { startOfDay } from 'date-fns';

export type DateLimits = { minimumDate?: Date; maximumDate?: Date };

/** For the `limitsNow` of a date field: nothing that is still to come. */
export const untilNow = (): DateLimits => ({ maximumDate: new Date() });

/** The device's pickers hold the day within the limits, not always the time. */
export function withinLimits(date: Date, { minimumDate, maximumDate }: DateLimits): Date {
  if (maximumDate && date > maximumDate) return maximumDate;
  if (minimumDate && date < minimumDate) return minimumDate;
  return date;
}

/** Whether no day is left to choose. The device's pickers would then offer every day. */
export const isNothingOffered = ({ minimumDate, maximumDate }: DateLimits) =>
  Boolean(minimumDate && maximumDate && startOfDay(minimumDate) > maximumDate);
