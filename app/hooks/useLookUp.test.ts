import { act, renderHook } from '@testing-library/react-native';

import { useLookUp } from './useLookUp';

beforeEach(() => jest.useFakeTimers());

/** A field whose text is looked up, and the requests that it has sent. */
function openField(delayMs?: number) {
  const asked: { text: string; answer: (name: string) => void; fail: () => void }[] = [];
  const ask = (text: string) =>
    new Promise<string>((answer, fail) => asked.push({ text, answer, fail: () => fail(new Error('cut')) }));
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) => useLookUp({ text, isAsked: text.length > 0, ask, delayMs }),
    { initialProps: { text: '' } },
  );
  const type = (text: string) => act(async () => rerender({ text }));
  const pause = (ms = 0) => act(async () => jest.advanceTimersByTime(ms));
  return { asked, result, type, pause };
}

test('a late answer for an earlier text never counts', async () => {
  const { asked, result, type, pause } = openField();
  await type('FAIR24');
  await pause();
  await type('FAIR25');
  await pause();
  await act(async () => asked[0].answer('Fairbeck Haulage'));
  expect(result.current).toMatchObject({ isRunning: true, isPending: true, answer: undefined });
  await act(async () => asked[1].fail());
  expect(result.current).toMatchObject({ isPending: false, answer: undefined, hasFailed: true });

  await act(async () => result.current.retry());
  await pause();
  await act(async () => asked[2].answer('Fairbeck Haulage Ltd'));
  expect(result.current).toMatchObject({ answer: 'Fairbeck Haulage Ltd', hasFailed: false });
});

test('an answer goes with the text that it was for', async () => {
  const { asked, result, type, pause } = openField();
  await type('FAIR24');
  await pause();
  await act(async () => asked[0].answer('Fairbeck Haulage'));
  expect(result.current.answer).toBe('Fairbeck Haulage');
  await type('FAIR2');
  expect(result.current.answer).toBeUndefined();
  await type('FAIR24');
  expect(result.current).toMatchObject({ isPending: true, answer: undefined });
});

test('a name is asked about once the typing has paused', async () => {
  const { asked, result, type, pause } = openField(500);
  await type('z');
  expect(result.current).toMatchObject({ isRunning: false, isPending: true });
  await pause(499);
  await type('zo');
  await pause(499);
  expect(asked).toEqual([]);
  await pause(1);
  expect(asked.map(({ text }) => text)).toEqual(['zo']);
});
