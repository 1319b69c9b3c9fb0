import { isDecadeOld, isPossibleAge } from './tyreAge';

/** A Wednesday in week 10. */
const today = new Date(2025, 2, 5);

test.each([
  ['1025', true],
  ['1125', false],
  ['5326', false],
  ['5424', false],
  ['5324', true],
  ['0024', true],
  ['102', false],
  ['1o25', false],
])('the age %s is possible: %s', (age, isPossible) => {
  expect(isPossibleAge(age, today)).toBe(isPossible);
});

test('around New Year the week counts, not the date', () => {
  const newYear = new Date(2027, 0, 1);
  expect(['5326', '0127'].map(age => isPossibleAge(age, newYear))).toEqual([true, false]);
});

test.each([
  ['1015', true],
  ['1016', false],
  ['', false],
  [null, false],
])('the age %j is a decade old: %s', (age, isOld) => {
  expect(isDecadeOld(age, today)).toBe(isOld);
});
