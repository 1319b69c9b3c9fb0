import { containsText } from './containsText';

it.each([
  ['YJ21 KLM', 'yj21klm', true],
  ['YJ21KLM', 'j21 k', true],
  ['Tom Hartley', ' ', true],
  ['YJ21 KLM', 'klm2', false],
  [42, '2', true],
  [null, '', false],
])('in %j, %j is found: %j', (text, typed, isFound) => expect(containsText(text, typed)).toBe(isFound));
