import type { AxiosProgressEvent } from 'axios';

import { whileItMoves, type WaitOptions } from './whileItMoves';

let isAwake = false;
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async () => void (isAwake = true),
  deactivateKeepAwake: async () => void (isAwake = false),
}));

function send(options?: WaitOptions) {
  let tell!: (event: AxiosProgressEvent) => void;
  let receive!: () => void;
  const onAbort = jest.fn();
  whileItMoves(({ signal, onUploadProgress, onDownloadProgress }) => {
    tell = onUploadProgress!;
    receive = onDownloadProgress as () => void;
    return new Promise((_, reject) => signal!.addEventListener!('abort', () => reject(onAbort())));
  }, options).catch(() => undefined);
  const move = (progress: number, loaded: number) => tell({ progress, loaded } as AxiosProgressEvent);
  return { move, receive, onAbort };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [
    'ends an upload that has stood still for 30 seconds, however long it took until then',
    0.5,
    1_000_000,
    30_000,
  ],
  ['waits for the answer to photos for twice as long', 1, 2_000_000, 60_000],
  ['keeps nobody that long for the answer to a few words', 1, 200, 30_000],
])('%s', (_, share, bytes, patience) => {
  const { move, onAbort } = send();
  for (let step = 0; step < 20; step++) {
    jest.advanceTimersByTime(29_000);
    move(share, bytes);
  }
  jest.advanceTimersByTime(patience - 1);
  expect(onAbort).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(onAbort).toHaveBeenCalled();
});

test('takes in a long answer for as long as something of it comes', () => {
  const { receive, onAbort } = send();
  for (let step = 0; step < 20; step++) {
    jest.advanceTimersByTime(29_000);
    receive();
  }
  expect(onAbort).not.toHaveBeenCalled();
  jest.advanceTimersByTime(30_000);
  expect(onAbort).toHaveBeenCalled();
});

test('goes on waiting after the phone has lain in a pocket', () => {
  const { onAbort } = send();
  jest.setSystemTime(Date.now() + 600_000);
  jest.advanceTimersByTime(30_000);
  expect(onAbort).not.toHaveBeenCalled();
  jest.advanceTimersByTime(30_000);
  expect(onAbort).toHaveBeenCalled();
});

test('waits for an answer as long as its caller wants, but not again after a pocket', () => {
  const { move, onAbort } = send({ timeout: 320_000 });
  move(1, 2_000_000);
  jest.advanceTimersByTime(319_000);
  expect(onAbort).not.toHaveBeenCalled();
  jest.setSystemTime(Date.now() + 600_000);
  jest.advanceTimersByTime(31_000);
  expect(onAbort).toHaveBeenCalled();
});

test('keeps the phone awake until the last large upload has ended, but not for a few words', async () => {
  const isAwakeAfter = async (ms: number) => {
    await jest.advanceTimersByTimeAsync(ms);
    return isAwake;
  };
  send().move(0.5, 200);
  expect(await isAwakeAfter(10_000)).toBe(false);
  send().move(0.5, 100_000);
  expect(await isAwakeAfter(10_000)).toBe(true);
  send().move(0.5, 100_000);
  expect(await isAwakeAfter(25_000)).toBe(true);
  expect(await isAwakeAfter(10_000)).toBe(false);
});
