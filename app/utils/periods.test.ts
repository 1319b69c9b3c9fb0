import { getMonthsForYear, yearsWithRecords } from './periods';

test('years and months are offered from the oldest record to today', () => {
  const oldest = { oldest_year: '2024', oldest_month: '11' };
  const today = new Date(2025, 2, 5);
  expect(yearsWithRecords(oldest, today)).toEqual([2024, 2025]);
  expect(getMonthsForYear(2024, oldest, today)).toEqual([11, 12]);
  expect(getMonthsForYear(2025, oldest, today)).toEqual([1, 2, 3]);
  expect(getMonthsForYear(2025, { oldest_year: 2025 }, today)).toEqual([1, 2, 3]);
  expect(yearsWithRecords({}, today)).toEqual([]);
  expect(yearsWithRecords({ oldest_year: 2026 }, today)).toEqual([]);
});
