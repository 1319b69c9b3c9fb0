import { toasts } from '@/platform/toasts';
import { leaveActiveAccount, switchAccount } from '@/store/accounts';
import { activeUserId } from '@/store/selectors';
import { pushOneUserInUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { authService } from '.';
import { apiInstance } from '../api/apiInstance';
import { account } from '../testing/accounts';
import { fakeNetwork, type FakeAnswer } from '../testing/fakeNetwork';
import { logoutActiveAccount } from './logoutActiveAccount';
import { refreshAccountAtStart, refreshAccountOnVisit } from './refreshAccount';

const network = fakeNetwork(apiInstance);
const activeId = () => activeUserId(store.getState());
const settle = () => new Promise(resolve => setImmediate(resolve));
const heldIds = () => store.getState().auth.allLoggedInUsers.map(({ user }) => user.id);

beforeEach(() => {
  while (activeId()) leaveActiveAccount();
  [1, 2].forEach(id => store.dispatch(pushOneUserInUserData(account(id))));
  network.sent = [];
});

it('logs out the account for which that was ordered, although another has become active', async () => {
  network.answer = () => {
    switchAccount(account(1));
    return { body: { status: 'success' } };
  };
  await logoutActiveAccount();
  expect(network.sent[0].headers.Authorization).toBe('Bearer token-2');
  expect([activeId(), heldIds()]).toEqual([1, [1]]);
});

it.each<[string, FakeAnswer, string[]]>([
  [
    'refused',
    { status: 500, body: { message: 'Server Error' } },
    ['Logout failed, please check your network'],
  ],
  ['unanswered', 'no answer', ['Logout failed, please check your network']],
  // The alert tells of this one.
  ['too late for its token', { status: 401, body: { message: 'Unauthenticated.' } }, []],
])('tells of a logout that was %s', async (_, answer, texts) => {
  toasts.set([]);
  network.answer = () => answer;
  await logoutActiveAccount();
  expect(toasts.get()).toMatchObject(texts.map(text => ({ text })));
});

it('lets a login change nothing once it was given up', async () => {
  let isWanted = true;
  network.answer = () => {
    isWanted = false;
    return { body: { status: 200, ...account(3) } };
  };
  await authService.loginViaEmailPassword('driver', 'right', () => isWanted);
  expect([activeId(), heldIds()]).toEqual([2, [1, 2]]);
});

it('asks for the record of the account that is left after a refused start', async () => {
  network.answer = () => ({ body: { status: 200 } });
  refreshAccountAtStart();
  await settle();
  leaveActiveAccount();
  refreshAccountOnVisit();
  await settle();
  expect(network.sent.map(({ headers }) => headers.Authorization)).toEqual([
    'Bearer token-2',
    'Bearer token-1',
  ]);
});
