import { whileItMoves } from './whileItMoves';

test('ends an upload that has stood still for 30 seconds, however long it took until then', async () => {
  jest.useFakeTimers();
  let progress = () => {};
  const onAbort = jest.fn();
  void whileItMoves(({ signal, onUploadProgress }) => {
    progress = onUploadProgress as () => void;
    signal!.addEventListener!('abort', onAbort);
    return new Promise(() => {});
  });
  for (let step = 0; step < 20; step++) {
    jest.advanceTimersByTime(29_000);
    progress();
  }
  expect(onAbort).not.toHaveBeenCalled();
  jest.advanceTimersByTime(30_000);
  expect(onAbort).toHaveBeenCalled();
  jest.useRealTimers();
});
