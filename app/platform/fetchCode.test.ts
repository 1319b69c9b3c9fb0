import { fetchCode } from './fetchCode';

test('code that a dead spot kept back comes after it', async () => {
  jest.useFakeTimers();
  const load = jest.fn().mockRejectedValueOnce(new Error('Loading module failed')).mockResolvedValue('code');
  const fetching = fetchCode(load);
  await jest.advanceTimersByTimeAsync(5000);
  await expect(fetching).resolves.toBe('code');
});
