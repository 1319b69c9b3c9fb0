import { startOfDay } from 'date-fns';

import { readDate, readUtcDate, writeDate } from '@/utils/dates';

const patterns = ['yyyy-MM-dd', 'dd/MM/yyyy', 'dd-MMM-yyyy', 'dd-MM-yyyy', 'yyyy/MM/dd'];

export type DayText = string | null | undefined;

/** A day in any form in which the back end writes one. A moment counts as the day that it has on the device. */
export function readDay(text: DayText): Date | undefined {
  if (!text) return undefined;
  for (const pattern of patterns) {
    const day = readDate(text, pattern);
    if (day) return day;
  }
  const moment = readUtcDate(text);
  return moment && startOfDay(moment);
}

/** "05-Mar-2025", as cards show a day. What holds no number, such as "N/A", stands for itself. */
export const showDay = (text: DayText): string =>
  text && !/\d/.test(text) ? text : writeDate(readDay(text), 'dd-MMM-yyyy');

/** "05/03/2025", as forms show and send it; empty text for none. */
export const formDay = (day: DayText | Date): string =>
  writeDate(day instanceof Date ? day : readDay(day), 'dd/MM/yyyy');

/** What is due today is overdue. */
export const isDue = (day: Date) => day <= new Date();

/** The latest day that date fields offer. */
export const farAway = new Date(2100, 11, 31);
