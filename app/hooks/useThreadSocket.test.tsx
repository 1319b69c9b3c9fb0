import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { openSocket } from '@/platform/sockets';
import { account } from '@/services/testing/accounts';
import { switchAccount } from '@/store/accounts';
import { store } from '@/store/store';

import { useThreadSocket } from './useThreadSocket';

jest.mock('@/platform/sockets', () => ({ openSocket: jest.fn() }));

const withStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

function openThread() {
  const events: Record<string, (payload: unknown) => void> = {};
  const acknowledge: (() => void)[] = [];
  const socket = {
    on: jest.fn((event, listener) => void (events[event] = listener)),
    emit: jest.fn(),
    emitWithRetry: jest.fn(() => new Promise<void>(resolve => void acknowledge.push(resolve))),
    close: jest.fn(),
  };
  jest.mocked(openSocket).mockReturnValue(socket);
  const onMessage = jest.fn();
  const onReconnect = jest.fn();
  const { result, ...hook } = renderHook(
    (isOpen: boolean) =>
      useThreadSocket({ id: 41, sends: 'commentAdded', hears: 'newComment', onMessage, onReconnect, isOpen }),
    { wrapper: withStore, initialProps: true },
  );
  const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
  return { announce: result.current, ...hook, socket, events, acknowledge, onMessage, onReconnect, settle };
}

beforeEach(() => {
  jest.useFakeTimers();
  switchAccount(account(11));
});
afterEach(() => jest.useRealTimers());

test('the others learn of what is saved after the chat was left, and only then is it closed', async () => {
  const { announce, unmount, socket, events, acknowledge, onMessage, settle } = openThread();
  expect(openSocket).toHaveBeenCalledWith(
    expect.any(String),
    expect.objectContaining({ query: { userID: 11, report: 41 } }),
  );
  let save = (_: object) => {};
  void announce(new Promise<object>(resolve => (save = resolve)));
  unmount();
  await settle(1000);
  expect(socket.close).not.toHaveBeenCalled();

  save({ id: 7 });
  await settle();
  expect(socket.emitWithRetry).toHaveBeenCalledWith('commentAdded41', { id: 7 });
  expect(socket.close).not.toHaveBeenCalled();
  acknowledge[0]();
  await settle();
  expect(socket.close).toHaveBeenCalledTimes(1);

  events.newComment41({ id: 8 });
  expect(onMessage).not.toHaveBeenCalled();
});

test('an event that tells of nothing is no message', () => {
  const { events, onMessage } = openThread();
  events.newComment41(null);
  expect(onMessage).not.toHaveBeenCalled();
  events.newComment41({ id: 8 });
  expect(onMessage).toHaveBeenCalledTimes(1);
});

test('what was missed can be loaded each time the connection is back', () => {
  const { events, onReconnect, unmount } = openThread();
  events.connect(undefined);
  expect(onReconnect).not.toHaveBeenCalled();
  events.connect(undefined);
  expect(onReconnect).toHaveBeenCalledTimes(1);
  unmount();
  events.connect(undefined);
  expect(onReconnect).toHaveBeenCalledTimes(1);
});

test('tells of nothing that was refused, and doesn’t wait for ever', async () => {
  const { announce, rerender, socket, settle } = openThread();
  const refused = announce(Promise.reject(new Error('refused')));
  await expect(refused).rejects.toThrow('refused');
  expect(socket.emitWithRetry).not.toHaveBeenCalled();

  void announce(new Promise(() => {}));
  rerender(false);
  await settle(9999);
  expect(socket.close).not.toHaveBeenCalled();
  await settle(1);
  expect(socket.close).toHaveBeenCalled();
});
