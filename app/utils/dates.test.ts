import {
  formatDateToCustomFormat,
  formatDateToDMY,
  formatDateToYMD,
  getMonthName,
  readDate,
  timestampToDayMonthYear,
  timestampToHHMM,
  timestampToYearMonthDay,
  writeDate,
  yearMonthDayAndTimeToTimestamp,
  yearMonthDayToTimestamp,
} from './dates';

const morning = new Date(2024, 8, 5, 9, 5);

test.each([
  ['2024-01-05', '05-Jan-2024'],
  ['2024-09-30T12:00:00', '30-Sep-2024'],
  ['2024-09-30 12:00:00', '30-Sep-2024'],
  ['2024-03-05T12:07:00.000000Z', '05-Mar-2024'],
  [morning, '05-Sep-2024'],
  [morning.getTime(), '05-Sep-2024'],
  ['05/03/2025', ''],
  ['2024-02-31', ''],
  ['soon', ''],
  ['', ''],
  [null, ''],
  [undefined, ''],
  [new Date(NaN), ''],
])('writes %p as "%s"', (value, text) => {
  expect(formatDateToCustomFormat(value)).toBe(text);
});

test('writes dates and times as numbers', () => {
  expect(formatDateToDMY(morning)).toBe('5/9/2024');
  expect(formatDateToYMD(morning)).toBe('2024/9/5');
  expect(timestampToDayMonthYear(morning.getTime())).toBe('5/9/2024');
  expect(timestampToYearMonthDay(morning.getTime())).toBe('2024/9/5');
  expect(timestampToHHMM(morning.getTime())).toBe('09:05');
  expect([1, 12, 0, 13].map(getMonthName)).toEqual(['Jan', 'Dec', '', '']);
});

test('has no text for no date', () => {
  const texts = [null, undefined, NaN].flatMap(none => [
    timestampToHHMM(none),
    timestampToYearMonthDay(none),
  ]);
  expect([...texts, formatDateToDMY(null), formatDateToYMD(undefined), timestampToDayMonthYear(NaN)]).toEqual(
    Array(9).fill(''),
  );
  expect(() => timestampToDayMonthYear('5' as never)).toThrow('Invalid timestamp provided');
});

test.each<[string, Date | '']>([
  ['2024-02-29', new Date(2024, 1, 29)],
  ['2023-02-29', ''],
  ['2024-13-01', ''],
  ['2024-04-31', ''],
  ['2024-04', ''],
  ['2024-04-01-01', ''],
  ['yesterday', ''],
])('reads the day %p', (text, date) => {
  expect(yearMonthDayToTimestamp(text)).toBe(date && date.getTime());
});

test.each<[string, Date | '']>([
  ['2024-07-05 09:05:30', new Date(2024, 6, 5, 9, 5, 30)],
  ['2024-13-01 00:00:00', new Date(2025, 0, 1)],
  ['2024-07-05T09:05:30', ''],
  ['2024-07-05 09:05', ''],
  ['2024-07-05  09:05:30', ''],
  ['a-b-c d:e:f', ''],
])('reads the moment %p', (text, date) => {
  expect(yearMonthDayAndTimeToTimestamp(text)).toBe(date && date.getTime());
});

const march = new Date(2026, 2, 5);

test.each<[string, string, Date]>([
  ['05/03/2026', 'dd/MM/yyyy', march],
  ['5-Mar-2026', 'd-MMM-yyyy', march],
  ['2026.03.05', 'yyyy.MM.dd', march],
  ['March 2026', 'MMMM yyyy', new Date(2026, 2, 1)],
  ['05-03-2026 09:05', 'dd-MM-yyyy HH:mm', new Date(2026, 2, 5, 9, 5)],
])('reads and writes "%s" by its pattern', (text, pattern, date) => {
  expect(readDate(text, pattern)).toEqual(date);
  expect(writeDate(date, pattern)).toBe(text);
});

test.each([
  ['5/3/2026', 'dd/MM/yyyy'],
  ['05/03/26', 'dd/MM/yyyy'],
  ['05/03/2026 ', 'dd/MM/yyyy'],
  ['31/02/2026', 'dd/MM/yyyy'],
  ['2026-03-05', 'yyyy.MM.dd'],
  ['2026x03x05', 'yyyy.MM.dd'],
  ['05-Mär-2026', 'dd-MMM-yyyy'],
  ['', 'dd/MM/yyyy'],
  [null, 'dd/MM/yyyy'],
])('doesn’t take %p for a date in "%s"', (text, pattern) => {
  expect(readDate(text, pattern)).toBeUndefined();
});
