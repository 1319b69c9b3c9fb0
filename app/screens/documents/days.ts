import { startOfDay } from 'date-fns';

import { readDate, readUtcDate, writeDate } from '@/utils/dates';

const patterns = ['yyyy-MM-dd', 'dd/MM/yyyy', 'dd-MMM-yyyy', 'dd-MM-yyyy', 'yyyy/MM/dd'];

export type DayText = string | null | undefined;

/** Reads a day in any form that the back end writes. A moment counts as the day that it is on the device. */
export function readDay(text: DayText): Date | undefined {
  if (!text) return undefined;
  for (const pattern of patterns) {
    const day = readDate(text, pattern);
    if (day) return day;
  }
  const moment = readUtcDate(text);
  return moment && startOfDay(moment);
}

/** "05-Mar-2025", as cards show a day. A text without a number, such as "N/A", stays as it is. */
export const showDay = (text: DayText): string =>
  text && !/\d/.test(text) ? text : writeDate(readDay(text), 'dd-MMM-yyyy');

/** "05/03/2025", as forms show and send a day. Empty without one. */
export const formDay = (day: DayText | Date): string =>
  writeDate(day instanceof Date ? day : readDay(day), 'dd/MM/yyyy');

/** Whatever is due today counts as overdue. */
export const isDue = (day: Date) => day <= new Date();

/** The latest day that date fields offer. */
export const farAway = new Date(2100, 11, 31);
