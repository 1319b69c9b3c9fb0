import { limitValue } from './limitValue';

test.each([
  [57.9, 0, 57],
  [57.89, 1, 57.9],
  [57.123456, 7, 57.1235],
  [120, 0, 100],
  [-3, 0, 0],
  [NaN, 0, 0],
])('%d with %i decimals stands at %d', (value, decimals, expected) => {
  expect(limitValue(value, 0, 100, decimals)).toBe(expected);
});
