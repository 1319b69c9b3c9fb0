import { act, renderHook } from '@testing-library/react-native';

import type { Id } from '@/records/common';
import { connectionChange } from '@/store/slices/networkSlice';
import { store } from '@/store/store';

import { useAnswer } from './useAnswer';

const connect = (isConnected: boolean) => act(async () => void store.dispatch(connectionChange(isConnected)));

test('tells failed from loading, and asks again once the connection is back', async () => {
  const load = jest.fn<Promise<string | undefined>, []>().mockResolvedValueOnce(undefined);
  const { result } = renderHook(() => useAnswer(7, load));
  expect(result.current).toMatchObject({ isLoading: true, hasFailed: false });
  await connect(false);
  expect(result.current).toMatchObject({ isLoading: false, hasFailed: true });

  load.mockResolvedValueOnce('report 7');
  await connect(true);
  expect(result.current).toMatchObject({ answer: 'report 7', hasFailed: false });
  await connect(false);
  await connect(true);
  expect(load).toHaveBeenCalledTimes(2);
});

test('keeps the last answer while the same is asked for again, and drops it for another', async () => {
  const load = jest.fn(async (): Promise<string | undefined> => undefined).mockResolvedValueOnce('post 7');
  const { result, rerender } = renderHook((id: Id) => useAnswer(id, load), { initialProps: 7 as Id });
  await act(async () => {});
  // The same record, from a notification.
  rerender('7');
  expect(result.current.answer).toBe('post 7');
  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ answer: undefined, hasFailed: true, lastAnswer: 'post 7' });
  rerender(8);
  expect(result.current.lastAnswer).toBeUndefined();
});
