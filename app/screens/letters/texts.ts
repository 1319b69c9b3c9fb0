import { readUtcDate, utcDay, writeDate } from '@/utils/dates';

/** The day of a letter or offence; as it came where it can't be read. */
export function dayOf(text: string | null | undefined, pattern: string): string {
  // The day of a hearing may come back as it was sent: "2024-05-3".
  const date = readUtcDate((text ?? '').replace(/-(\d)$/, '-0$1'));
  return date ? writeDate(utcDay(date), pattern) : (text ?? '');
}

/** Offences come from a report, with its line breaks and columns. */
export const inOneLine = (text: string | null | undefined) => (text ?? '').replace(/\s+/g, ' ');
