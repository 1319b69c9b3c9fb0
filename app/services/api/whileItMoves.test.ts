import { whileItMoves } from './whileItMoves';

test.each([
  ['ends an upload that has stood still for 30 seconds, however long it took until then', 0.5, 30_000],
  ['waits for the answer to all of it for twice as long', 1, 60_000],
])('%s', async (_, share, patience) => {
  jest.useFakeTimers();
  let progress = (_event: { progress: number }) => {};
  const onAbort = jest.fn();
  void whileItMoves(({ signal, onUploadProgress }) => {
    progress = onUploadProgress as typeof progress;
    signal!.addEventListener!('abort', onAbort);
    return new Promise(() => {});
  });
  for (let step = 0; step < 20; step++) {
    jest.advanceTimersByTime(29_000);
    progress({ progress: share });
  }
  jest.advanceTimersByTime(patience - 1);
  expect(onAbort).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(onAbort).toHaveBeenCalled();
  jest.useRealTimers();
});
