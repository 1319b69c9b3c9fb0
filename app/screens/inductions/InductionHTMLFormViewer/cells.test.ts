import { showDay } from './cells';

test.each([
  ['2024/3/5', '5/3/2024'],
  ['2024/03/05', '5/3/2024'],
  ['05/03/2024', '05/03/2024'],
  ['2024-03-05', '5/3/2024'],
  ['2024-03-05T09:30:00.000000Z', '5/3/2024'],
  ['2024/13/5', '2024/13/5'],
  ['12 weeks', '12 weeks'],
  ['', ''],
])('a date saved as %j shows as %j', (saved, shown) => {
  expect(showDay(saved)).toBe(shown);
});
