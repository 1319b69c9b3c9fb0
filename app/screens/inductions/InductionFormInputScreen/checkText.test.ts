import { checkText } from './checkText';

test.each([
  ['text', 'Mary Ann', ''],
  ['text', "O'Neill", 'Only letters and spaces are allowed.'],
  ['number', '123456', ''],
  ['number', '12-34', 'Only numbers are allowed.'],
  ['email', 'a.b@mail.fairbeck.co.uk', ''],
  ['email', 'a.b@fairbeck', 'Invalid email format.'],
  ['alphanumericWithSpaces', 'QQ 12 34 56 C', ''],
  ['alphanumericWithSpaces', 'LS10-1RS', 'Only letters, numbers, and spaces are allowed.'],
  ['number', '', ''],
] as const)('a text that must be “%s”: %j', (validation, text, message) => {
  expect(checkText({ name: 'field', label: 'Field', validation }, text)).toBe(message);
});

test('a required text is more than blanks', () => {
  const field = { name: 'e_name', label: 'Name', validation: 'text', required: true } as const;
  expect(checkText(field, '  ')).toBe('Name is required.');
});
