import { checkReading } from './odometer';

test.each([
  [120500, '120500', ['same']],
  ['121100', 120500, []],
  [121101, 120500, ['unexpected']],
  [120499, 120500, ['unexpected']],
  [3000000, 2999999, []],
  [3000001, 3000000, ['overLimit']],
  [3000001, 120500, ['unexpected', 'overLimit']],
  [600, '', []],
  [601, null, ['unexpected']],
  ['', '', ['same']],
  [3000001, undefined, ['overLimit']],
])('%s after %s is %j', (reading, last, expected) => {
  const found = Object.entries(checkReading(reading, last));
  expect(found.filter(([, is]) => is).map(([name]) => name)).toEqual(expected);
});
