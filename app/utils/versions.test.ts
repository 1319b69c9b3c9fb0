import { isOlderVersion } from './versions';

test.each([
  ['12.9.25', '12.9.25', false],
  ['12.9.25', '12.9.26', true],
  ['12.9.25', '12.10.0', true],
  ['12.9.25', '13', true],
  ['13.0.0', '12.99.99', false],
  ['12.9', '12.9.0', false],
  ['12.9.25.1', '12.9.25.7', false],
])('%s older than %s: %s', (version, than, isOlder) => {
  expect(isOlderVersion(version, than)).toBe(isOlder);
});
