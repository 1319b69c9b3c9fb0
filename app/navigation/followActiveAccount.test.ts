import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { switchAccount } from '@/store/accounts';
import { setIsSocialApp } from '@/store/slices/appSlice';
import { store } from '@/store/store';

import { followActiveAccount } from './followActiveAccount';

test('a notification on the drivers’ network changes over to an account whose letters are up to date', async () => {
  const network = fakeNetwork(apiInstance);
  switchAccount(account(1));
  store.dispatch(setIsSocialApp(true));
  followActiveAccount();
  switchAccount(account(2));
  await new Promise(resolve => setImmediate(resolve));
  expect(network.sent).toMatchObject([{ headers: { Authorization: 'Bearer token-2' } }]);
});
