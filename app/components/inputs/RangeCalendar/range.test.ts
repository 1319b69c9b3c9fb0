import { generateMonthDays, isSelected, rangeAfterPress, type DayRange } from './range';

const day = (month: number, date: number) => new Date(2025, month - 1, date);

test.each([
  ['starts on a Sunday', day(6, 1), 0, 30],
  ['starts on a Saturday', day(3, 20), 6, 31],
  ['is a leap February', new Date(2024, 1, 29), 4, 29],
])('a month that %s', (_, month, blanks, days) => {
  const cells = generateMonthDays(month);
  const first = new Date(month.getFullYear(), month.getMonth(), 1);

  expect(cells.findIndex(cell => cell !== null)).toBe(blanks);
  expect(cells).toHaveLength(blanks + days);
  expect(cells[blanks]).toEqual(first);
  expect(cells.at(-1)?.getDate()).toBe(days);
});

test.each<[string, Date[], DayRange]>([
  ['one day starts a range', [day(3, 3)], { start: day(3, 3) }],
  ['the same day again', [day(3, 3), day(3, 3)], { start: day(3, 3), end: day(3, 3) }],
  ['an earlier day', [day(3, 3), day(3, 1)], { start: day(3, 3), end: day(3, 3) }],
  ['a day of the next month', [day(2, 28), day(3, 3)], { start: day(2, 28), end: day(3, 3) }],
  ['a third press starts anew', [day(3, 1), day(3, 3), day(3, 2)], { start: day(3, 2) }],
])('pressing days: %s', (_, presses, range) => {
  expect(presses.reduce(rangeAfterPress, {})).toEqual(range);
});

test('a range marks its ends and all between, in both months', () => {
  const range = { start: day(2, 28), end: day(3, 2) };
  const days = [day(2, 27), day(2, 28), day(3, 1), day(3, 2), day(3, 3)];

  expect(days.map(each => isSelected(range, each))).toEqual([false, true, true, true, false]);
  expect(days.map(each => isSelected({ start: day(3, 1) }, each))).toEqual([
    false,
    false,
    true,
    false,
    false,
  ]);
  expect(isSelected({}, day(3, 1))).toBe(false);
});
