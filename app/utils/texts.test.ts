import {
  forAlphaNumaric,
  removeDotAndSpecialCharsAtStart,
  removeLeadingZeros,
  removeSpecialCharacters,
  removeSpecialCharactersInWholeValue,
  startsWithNumbersOrSpecialChars,
  toDecimalText,
  truncateText,
} from './texts';

test('cuts only what is longer', () => {
  expect(truncateText('Inspection', 10)).toBe('Inspection');
  expect(truncateText('Inspections', 10)).toBe('Inspection...');
  expect(truncateText(undefined, 10)).toBeUndefined();
});

test.each([
  [forAlphaNumaric, 'AB-12 c_d.é', 'AB12cd'],
  [removeDotAndSpecialCharsAtStart, '.- é1A-2.', '1A-2.'],
  [removeSpecialCharacters, '12a-3 4', '1234'],
  [toDecimalText, '7,5', '7.5'],
  [toDecimalText, ' -6.2.5 mm', '6.25'],
  [toDecimalText, '110', '110'],
  [removeLeadingZeros, '007', '7'],
  [removeLeadingZeros, '00', '0'],
  [removeLeadingZeros, '0.5', '0.5'],
  [removeSpecialCharactersInWholeValue, 'AB-12 c_d!é', 'AB12 c_d'],
])('%p cleans %p', (clean, typed, kept) => {
  expect(clean(typed)).toBe(kept);
});

test('knows names that begin with a letter', () => {
  const starts = ['Ann', '1Ann', ' Ann', '.Ann', 'Élodie', ''].map(startsWithNumbersOrSpecialChars);
  expect(starts).toEqual([false, true, true, true, true, false]);
});
