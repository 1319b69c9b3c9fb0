import { toasting } from '@/platform/toasts';
import { sameId } from '@/records/common';
import { forgetWorkOf } from '@/store/slices/unfinishedSlice';
import { store } from '@/store/store';
import { quietly } from '@/utils/quietly';

import { signOutAccount } from '../api';
import { confirmLeaving } from '../offline/confirmLeaving';
import { authService } from '.';

let underWay = Promise.resolve();

/** Resolves when no logout is on its way. */
export const logoutSettled = () => underWay;

/** Signs the active account out at the back end, and only then takes it off the device. */
export function logoutActiveAccount(): Promise<void> {
  underWay = quietly(logout(), 'A logout ended before its time.');
  return underWay;
}

async function logout() {
  const { user, access_token } = store.getState().auth.activeUserData;
  if (!user || !access_token) return;
  if (!(await confirmLeaving(user.id))) return;
  const answer = await authService.logoutUserViaApi(access_token).catch(() => undefined);
  // If the token was refused, the account has left already, and its user was told.
  if (!store.getState().auth.allLoggedInUsers.some(account => sameId(account.user.id, user.id))) return;
  if (answer?.status !== 'success') {
    toasting.showToast('Logout failed, please check your network');
    return;
  }
  toasting.showToast('Logout successfully');
  // Another account may have become active meanwhile.
  signOutAccount(user.id);
  store.dispatch(forgetWorkOf(user.id));
}
