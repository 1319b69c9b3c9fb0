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
 * Moves a date so that it reads like a clock in the UK. Most phones are in that zone anyway. A date type with a zone of
 * its own would be exact everywhere, but long lists stutter with it.
 */
function inUk(date: Date): Date {
  const ahead = tzOffset('Europe/London', date) + date.getTimezoneOffset();
  return ahead ? addMinutes(date, ahead) : date;
}

/**
 * Adverts may name the month of their dates, as "Sun, 05 Jan 2025 00:00:00 GMT" does: then the platform's reader can't
 * mistake it. What names no zone is in UTC.
 */
const readNamedMonth = (text: string) =>
  new Date(text.replace(/ \d{4}$/, '$& 00:00:00').replace(/ [\d:]+$/, '$& GMT'));

/** A time of the network's back end as a clock in the UK shows it. Texts without a zone are in UTC. */
export function convertServerTimeToUK(text: string): Date | undefined {
  const date = /[a-z]{3}/i.test(text) ? readNamedMonth(text) : readUtcDate(text);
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

/** "3 days ago", "in 2 hrs"; "just now" within the hour and for an empty time. Empty for anything else. */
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
