import { readUtcDate, utcDay, writeDate } from '@/utils/dates';

/** The day of a letter or offence. A text that isn't a date stays as it is. */
export function dayOf(text: string | null | undefined, pattern: string): string {
  // The day of a hearing may come without its zero: "2024-05-3".
  const date = readUtcDate((text ?? '').replace(/-(\d)$/, '-0$1'));
  return date ? writeDate(utcDay(date), pattern) : (text ?? '');
}

/** Puts an offence into one line: it comes from a report, with line breaks and columns. */
export const inOneLine = (text: string | null | undefined) => (text ?? '').replace(/\s+/g, ' ');
