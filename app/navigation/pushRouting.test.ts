import { account } from '@/services/testing/accounts';
import { setActiveUserData } from '@/store/slices/authSlice';
import { setReportFormCompletedStatus } from '@/store/slices/vehicleCheckSlice';
import { persistor, store } from '@/store/store';

import { handleNotificationNavigation } from './handleNotificationNavigation';
import { navigationRef } from './navigationRef';
import { handleBackgroundMessage, routeNotification } from './pushRouting';

jest.mock('./handleNotificationNavigation', () => ({ handleNotificationNavigation: jest.fn() }));
jest.mock('./navigationRef', () => ({ navigationRef: { isReady: jest.fn(() => true) } }));

const data = { type: 'ticket_created', type_id: '12', userId: '42' };

beforeEach(async () => {
  jest.clearAllMocks();
  await persistor.restored;
  store.dispatch(setActiveUserData(account(42)));
});

test.each<[string, { userId?: string; hasOpenCheck?: boolean; isShown?: boolean }, boolean]>([
  ['for the account in use', {}, true],
  ['for nobody in particular', { userId: '' }, true],
  ['for another account', { userId: '43' }, false],
  ['during a vehicle check', { hasOpenCheck: true }, false],
  ['while no screen is there', { isShown: false }, false],
])('a message that arrives %s', (_, { userId = '42', hasOpenCheck = false, isShown = true }, opens) => {
  store.dispatch(setReportFormCompletedStatus(!hasOpenCheck));
  jest.mocked(navigationRef.isReady).mockReturnValue(isShown);
  handleBackgroundMessage({ data: { ...data, userId } });
  expect(handleNotificationNavigation).toHaveBeenCalledTimes(opens ? 1 : 0);
});

test('a tapped notification is read in each of its wrappings', () => {
  for (const wrapped of [{ notification: { data } }, { data }, data]) routeNotification(wrapped);
  expect(jest.mocked(handleNotificationNavigation).mock.calls).toEqual([[data], [data], [data]]);
});
