import { quietly } from './quietly';

const secret = 'Bearer abc for jo@example.test';

test.each([
  [
    'a refused request',
    Object.assign(new Error(secret), {
      name: 'AxiosError',
      code: 'ERR_BAD_REQUEST',
      config: { headers: { Authorization: secret } },
      response: { status: 422, data: { message: secret } },
    }),
    'AxiosError ERR_BAD_REQUEST 422',
  ],
  ['a body that refuses', { status: 401, message: secret }, '401'],
  ['a position that was not found', false, ''],
])('%s leaves a trace without what it holds of people', async (_, failure, kind) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await expect(quietly(Promise.reject(failure), 'It failed.')).resolves.toBeUndefined();
  expect(warn.mock.calls).toEqual([['It failed.', kind]]);
  warn.mockRestore();
});
