import { TZDate } from '@date-fns/tz';
import {
  differenceInDays,
  differenceInHours,
  differenceInMonths,
  differenceInYears,
  isValid,
} from 'date-fns';

import { readUtcDate, writeDate } from '@/utils/dates';

/** Some phones know no other zone than their own: nearly always it is this one. */
function inUk(date: Date): Date {
  const ukDate = new TZDate(date, 'Europe/London');
  return isValid(ukDate) ? ukDate : date;
}

/** A moment as the network's back end writes it, in UTC unless it says otherwise, on a clock in the UK. */
export function convertServerTimeToUK(text: string): Date | undefined {
  const date = readUtcDate(text);
  return date && isValid(date) ? inUk(date) : undefined;
}

/** "05-Jan-2025", the day in the UK. */
export const formatDate = (text: string): string => writeDate(convertServerTimeToUK(text), 'dd-MMM-yyyy');

const units = [
  { name: 'year', count: differenceInYears },
  { name: 'month', count: differenceInMonths },
  { name: 'day', count: differenceInDays },
  { name: 'hour', count: differenceInHours, plural: 'hrs' },
];

/** "3 days ago", "in 2 hrs"; within the hour "just now", as for no time at all. Empty for what isn't a time. */
export function getRelativeTime(text: string | null | undefined): string {
  if (!text) return 'just now';
  const then = convertServerTimeToUK(text);
  if (!then) return '';
  const now = inUk(new Date());
  for (const { name, count, plural = `${name}s` } of units) {
    const distance = count(now, then);
    const length = Math.abs(distance);
    if (!length) continue;
    const words = `${length} ${length === 1 ? name : plural}`;
    return distance > 0 ? `${words} ago` : `in ${words}`;
  }
  return 'just now';
}
