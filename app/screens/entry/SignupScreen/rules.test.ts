import { emptyForm, errorsOf, isComplete } from './rules';

const filled = {
  email: ' zoe.hill@post.hill.example ',
  password: 'secret',
  confirm_password: 'secret',
  first_name: 'Zoe',
  last_name: 'Hill',
};

test('a form is complete with everything in it', () => {
  expect(errorsOf(filled)).toEqual({});
  expect(isComplete(filled)).toBe(true);
  expect(isComplete({ ...filled, last_name: '' })).toBe(false);
  expect(errorsOf(emptyForm)).toEqual({
    email: 'Required',
    password: 'Password is Required',
    confirm_password: 'Confirm password is required',
  });
});

test.each([
  ['"zoe hill"@hill.example', undefined],
  ['zoe@[10.0.0.12]', undefined],
  ['zoe', 'Invalid email'],
  ['zoe@hill', 'Invalid email'],
  ['zoe..hill@hill.example', 'Invalid email'],
  ['zoe hill@hill.example', 'Invalid email'],
  ['zoe@hill.example.c', 'Invalid email'],
])('the address %s: %s', (email, error) => {
  expect(errorsOf({ ...filled, email }).email).toBe(error);
});

test('passwords are long enough and the same', () => {
  expect(errorsOf({ ...filled, password: 'short' })).toEqual({
    password: 'Password must be at least 6 characters',
    confirm_password: 'Passwords must match',
  });
});
