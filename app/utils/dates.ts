/** Ours, since a phone writes the names of its own language, and some write "Sept". */
const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

const monthsInFull = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A date in the device's time zone, its parts as numbers; empty text for none. */
const written = (
  date: Date | null | undefined,
  write: (day: number, month: number, year: number) => string,
) =>
  date && !Number.isNaN(date.getTime()) ? write(date.getDate(), date.getMonth() + 1, date.getFullYear()) : '';

const isDayOfCalendar = (year: number, month: number, day: number) =>
  month >= 1 && month <= 12 && day >= 1 && day <= new Date(year, month, 0).getDate();

/**
 * Reads a date as the back ends send it, and nothing else: the platform's reader takes 05/03/2025 for the 3rd of May.
 * A day without a time is midnight UTC.
 */
export function readIsoDate(text: string): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)(?:[T ]|$)/.exec(text) ?? [];
  if (!isDayOfCalendar(Number(year), Number(month), Number(day))) return undefined;
  // Some engines read neither a blank before the time nor more than three decimals of a second.
  return new Date(text.replace(' ', 'T').replace(/(\.\d{3})\d+/, '$1'));
}

/** "05-Jan-2024"; empty text for what isn't a date. */
export function formatDateToCustomFormat(value: Date | string | number | null | undefined): string {
  const date = typeof value === 'string' ? readIsoDate(value) : value == null ? undefined : new Date(value);
  return written(date, (day, month, year) => `${twoDigits(day)}-${getMonthName(month)}-${year}`);
}
export { formatDateToCustomFormat as formatDateToCustomFormatDMY };

/** "05-January-2024". */
export const formatDateInFull = (date: Date | null | undefined) =>
  written(date, (day, month, year) => `${twoDigits(day)}-${monthsInFull[month - 1]}-${year}`);

/** "5/1/2024". */
export const formatDateToDMY = (date: Date | null | undefined) =>
  written(date, (day, month, year) => `${day}/${month}/${year}`);
export { formatDateToDMY as formatDateToCustomFormat2 };

/** "2024/1/5". */
export const formatDateToYMD = (date: Date | null | undefined) =>
  written(date, (day, month, year) => `${year}/${month}/${day}`);

/** "Jan" for 1. */
export const getMonthName = (month: number) => months[month - 1] ?? '';

/** "5/1/2024". Callers ask for a number first: anything else is an error. */
export function timestampToDayMonthYear(timestamp: number): string {
  if (typeof timestamp !== 'number') throw new Error('Invalid timestamp provided');
  return formatDateToDMY(new Date(timestamp));
}

const fromTimestamp = (timestamp: unknown) =>
  typeof timestamp === 'number' ? new Date(timestamp) : undefined;

/** "2024/1/5". */
export const timestampToYearMonthDay = (timestamp?: number | null) =>
  formatDateToYMD(fromTimestamp(timestamp));

/** "09:05". */
export function timestampToHHMM(timestamp?: number | null): string {
  const date = fromTimestamp(timestamp);
  return written(date, () => `${twoDigits(date!.getHours())}:${twoDigits(date!.getMinutes())}`);
}

/** "25:01:01" for 90061 seconds. */
export const formatTimerDisplay = (seconds: number): string =>
  [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60].map(twoDigits).join(':');

const wholeNumbers = (text: string, separator: string) =>
  text.split(separator).map(part => parseInt(part, 10));

/** Reads "2024-01-05 09:05:00" in the device's time zone; empty text for another shape. */
export function yearMonthDayAndTimeToTimestamp(text: string): number | '' {
  const [date, time, ...more] = text.split(' ');
  if (!time || more.length) return '';
  const [day, clock] = [wholeNumbers(date, '-'), wholeNumbers(time, ':')];
  if (day.length !== 3 || clock.length !== 3) return '';
  const timestamp = new Date(day[0], day[1] - 1, day[2], clock[0], clock[1], clock[2]).getTime();
  return Number.isNaN(timestamp) ? '' : timestamp;
}

/** Midnight of "2024-01-05" in the device's time zone; empty text where there is no such day. */
export function yearMonthDayToTimestamp(text: string): number | '' {
  const [year, month, day, ...more] = wholeNumbers(text, '-');
  if (more.length || !isDayOfCalendar(year, month, day)) return '';
  return new Date(year, month - 1, day).getTime();
}

/** "5 March, 2025", or "5 Mar, 2025". A greeting, and so in the words of the device's language. */
export function todayInWords(month: 'long' | 'short'): string {
  const today = new Date();
  return `${today.getDate()} ${today.toLocaleDateString(undefined, { month })}, ${today.getFullYear()}`;
}
