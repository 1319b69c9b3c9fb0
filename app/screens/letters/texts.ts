import { readUtcDate, utcDay, writeDate } from '@/utils/dates';

/** The day of a letter or offence; as it came where it can't be read. */
export function dayOf(text: string | null | undefined, pattern: string): string {
  const date = readUtcDate(text ?? '');
  return date ? writeDate(utcDay(date), pattern) : (text ?? '');
}

/** Offences come from a report, with its line breaks and columns. */
export const inOneLine = (text: string | null | undefined) => (text ?? '').replace(/\s+/g, ' ');
