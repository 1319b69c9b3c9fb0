import { NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import { navigationRef } from '@/navigation';
import { ScreenInFront, WindowShown } from '@/platform/screenWindows';
import { toasts } from '@/platform/toasts';
import { account } from '@/services/testing/accounts';
import { switchAccount } from '@/store/accounts';

import { useSave } from './useSave';

const onSaved = jest.fn();
const keep = jest.fn();
const texts = () => toasts.get().map(toast => 'text' in toast && toast.text);

/** A form that was sent, and how the back end answers. */
function sendForm() {
  let accept!: (answer: string) => void;
  let refuse!: (refusal: unknown) => void;
  const send = jest.fn(
    () =>
      new Promise<string>((resolve, reject) => {
        accept = resolve;
        refuse = reject;
      }),
  );
  let isInFront = true;
  let isWindowShown = true;
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(
      NavigationRouteContext,
      { value: { key: 'form', name: 'form' } },
      createElement(
        WindowShown,
        { value: isWindowShown },
        createElement(ScreenInFront, { value: isInFront }, children),
      ),
    );
  const { result, rerender, unmount } = renderHook(useSave, { wrapper });
  const press = () => act(async () => void result.current.save({ send, onSaved, keep }));
  return {
    send,
    result,
    unmount,
    cover: () => {
      isInFront = false;
      rerender(undefined);
    },
    closeWindow: () => {
      isWindowShown = false;
      rerender(undefined);
    },
    press,
    accept: () => accept('saved'),
    refuse: (why: unknown) => refuse(why),
  };
}

/** The home, and above it the form. */
const openRoutes = (...keys: string[]) =>
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue({
    routes: [{ key: 'home', state: { routes: keys.map(key => ({ key })) } }],
  } as never);

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  openRoutes('form');
  toasts.set([]);
  switchAccount(account(1));
});

test('two presses are one save, and a refusal says why and allows another', async () => {
  const form = sendForm();
  await form.press();
  await form.press();
  expect(form.send).toHaveBeenCalledTimes(1);
  expect(form.result.current.isSaving).toBe(true);

  await act(async () => form.refuse({ status: 422, errors: { status: ['A check is open.'] } }));
  expect(texts()).toEqual(['A check is open.']);
  expect(form.result.current.isSaving).toBe(false);

  await form.press();
  expect(texts()).toEqual([]);
  await act(async () => form.refuse(undefined));
  expect(texts()).toContain('Please try again later');
  await form.press();
  await act(async () => form.accept());
  expect(onSaved).toHaveBeenCalledWith('saved', { isHere: true, isInFront: true });
  expect(keep).not.toHaveBeenCalled();
});

test('an answer that comes late knows that its form is gone, or covered; another account hears nothing, but what was written is kept', async () => {
  const left = sendForm();
  await left.press();
  left.unmount();
  await act(async () => left.accept());
  expect(onSaved).toHaveBeenLastCalledWith('saved', { isHere: false, isInFront: false });

  const covered = sendForm();
  await covered.press();
  covered.cover();
  await act(async () => covered.accept());
  expect(onSaved).toHaveBeenLastCalledWith('saved', { isHere: true, isInFront: false });

  // A refused token signs the account out before the form closes.
  for (const isClosed of [true, false]) {
    switchAccount(account(1));
    const other = sendForm();
    await other.press();
    if (isClosed) other.unmount();
    switchAccount(account(2));
    await act(async () => other.refuse({ message: 'Unauthenticated.' }));
  }
  expect(texts()).toEqual([]);
  expect(keep).toHaveBeenCalledTimes(2);
});

test('whoever has closed a form has left it, although it stays mounted while it slides away', async () => {
  for (const close of [() => openRoutes(), ({ closeWindow }: ReturnType<typeof sendForm>) => closeWindow()]) {
    openRoutes('form');
    const form = sendForm();
    await form.press();
    close(form);
    await act(async () => form.refuse(undefined));
  }
  expect(keep).toHaveBeenCalledTimes(2);
});
