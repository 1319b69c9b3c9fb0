import { tzOffset } from '@date-fns/tz';
import {
  addMinutes,
  differenceInDays,
  differenceInHours,
  differenceInMonths,
  differenceInYears,
  isValid,
} from 'date-fns';

import { readUtcDate, writeDate } from '@/utils/dates';

/**
 * A date that reads as clocks in the UK do. Nearly always the phone's own is one; some phones know no other. A date of
 * that zone would be exact in all others too, but long lists stutter on the phones that draw so many of them.
 */
function inUk(date: Date): Date {
  const ahead = tzOffset('Europe/London', date) + date.getTimezoneOffset();
  return ahead ? addMinutes(date, ahead) : date;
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
