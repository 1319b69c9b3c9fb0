import { format, isValid, parse, parseISO } from 'date-fns';

const written = 'dd-MM-yyyy';

/** Reads "05-03-2031" and nothing similar: a year of three digits is a reading error. */
export function parseDateOfBirth(text: string | undefined): Date | undefined {
  if (!text || !/^\d\d-\d\d-\d{4}$/.test(text)) return undefined;
  const date = parse(text, written, new Date());
  return isValid(date) ? date : undefined;
}

export const writeCardDate = (date: Date) => format(date, written);

/** "05-03-2031" for a day that the back end writes as "2031-03-05", "05/03/2031" or a moment. Empty for anything else. */
export function convertToDDMMYYYY(text: string | null | undefined): string {
  if (!text) return '';
  if (/[TZ]/.test(text)) {
    const moment = parseISO(text);
    return isValid(moment) ? writeCardDate(moment) : '';
  }
  const parts = text.split(/[-/]/);
  const day = (parts[0].length === 4 ? parts.reverse() : parts).join('-');
  return parseDateOfBirth(day) ? day : '';
}
