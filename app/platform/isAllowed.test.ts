import { isAllowed } from './isAllowed';

test('what Android takes for refused for good is asked for once a run: the question may only have been waved away', async () => {
  const read = async () => ({ granted: false, canAskAgain: false });
  const ask = jest.fn(async () => ({ granted: false, canAskAgain: false }));
  for (let time = 0; time < 3; time++) expect(await isAllowed(read, ask)).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);
});
