import { showToast } from '@/platform/toasts';
import { leaveActiveAccount } from '@/store/accounts';
import { activeUserId } from '@/store/selectors';
import { store } from '@/store/store';

import { authService } from '.';

let underWay = Promise.resolve();

/** Resolves when no logout is on its way. */
export const logoutSettled = () => underWay;

/** Signs the device out at the back end; only then does the account leave it. */
export function logoutActiveAccount(): Promise<void> {
  underWay = logout().catch(() => undefined);
  return underWay;
}

async function logout() {
  const userId = activeUserId(store.getState());
  if (!userId) return;
  const answer = await authService.logoutUserViaApi();
  if (answer?.status !== 'success') {
    showToast('Logout failed, please check your network');
    return;
  }
  showToast('Logout successfully');
  if (activeUserId(store.getState()) === userId) leaveActiveAccount();
}
