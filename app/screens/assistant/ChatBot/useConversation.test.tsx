import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { openTextSocket } from '@/platform/textSocket';
import { account } from '@/services/testing/accounts';
import { switchAccount } from '@/store/accounts';
import { connectionChange } from '@/store/slices/networkSlice';
import { store } from '@/store/store';

import { useConversation } from './useConversation';

jest.mock('@/platform/textSocket', () => ({ openTextSocket: jest.fn() }));

type Line = Parameters<typeof openTextSocket>[1];

const send = jest.fn();
const onAsk = jest.fn();
let lines: Line[];
let isOpen: boolean;

const withStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const talk = () => renderHook(() => useConversation(onAsk), { wrapper: withStore }).result;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function open() {
  isOpen = true;
  act(() => lines.at(-1)!.onOpen());
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  lines = [];
  isOpen = false;
  jest.mocked(openTextSocket).mockImplementation((_, line) => {
    lines.push(line);
    return { send, close: jest.fn(), isOpen: () => isOpen, isOver: () => false };
  });
  switchAccount(account(21));
  store.dispatch(connectionChange(true));
});
afterEach(() => jest.useRealTimers());

test('a connection that can’t be had is sought again until one opens, which takes the question', () => {
  const result = talk();
  act(() => result.current.setText('Tax due?'));
  for (let tries = 1; tries < 3; tries++) {
    act(() => lines.at(-1)!.onError());
    pass(4999);
    expect(lines).toHaveLength(tries);
    pass(1);
    expect(lines).toHaveLength(tries + 1);
    expect(result.current.isUnreachable).toBe(true);
  }
  expect(onAsk).not.toHaveBeenCalled();
  open();
  expect(result.current.isUnreachable).toBe(false);
  expect(send).toHaveBeenLastCalledWith('Tax due?');
  expect(onAsk).toHaveBeenCalledTimes(1);
  pass(60_000);
  expect(lines).toHaveLength(3);
});

test('whoever has lost the connection before the answer came can ask again', () => {
  const result = talk();
  open();
  act(() => result.current.ask('Tax due?'));
  act(() => lines[0].onError());
  expect(result.current.isWaiting).toBe(true);
  pass(5000);
  open();
  expect(result.current.isWaiting).toBe(false);
});

test('the end of an answer that nobody waits for leaves the next question alone', () => {
  const result = talk();
  open();
  act(() => result.current.ask('Tax due?'));
  act(() => result.current.cancel());
  act(() => result.current.setText('MOT d'));
  act(() => lines[0].onText('aiBotDone'));
  expect(result.current.text).toBe('MOT d');
});
