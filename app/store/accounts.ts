import type { AccountSession } from '@/records/account';
import { sameId, type Id } from '@/records/common';

import { putCheckAside } from './openCheck';
import { activeUserId } from './selectors';
import { logoutCurrentAccount, pushOneUserInUserData, setActiveUserData } from './slices/authSlice';
import { setGeneralStateToInitial } from './slices/generalSlice';
import { setReportsStateToInitial } from './slices/reportsSlice';
import { setVehicleStateToInitial } from './slices/vehicleCheckSlice';
import { resetTimer } from './slices/vehicleChecksTimerSlice';
import { store } from './store';

/** Nothing of one account may be seen by the next. Every way out of an account goes through here. */
function resetAccountData(): void {
  putCheckAside();
  store.dispatch(setGeneralStateToInitial());
  store.dispatch(setReportsStateToInitial());
  store.dispatch(setVehicleStateToInitial());
  store.dispatch(resetTimer());
}

/** Signs an account in beside the others. One that is signed in already changes nothing. */
export function addAccount(account: AccountSession): void {
  const isKnown = store
    .getState()
    .auth.allLoggedInUsers.some(held => held.access_token && sameId(held.user.id, account.user.id));
  if (isKnown) return;
  resetAccountData();
  store.dispatch(pushOneUserInUserData(account));
}

export function switchAccount(account: AccountSession): void {
  resetAccountData();
  store.dispatch(setActiveUserData(account));
}

/** Takes an account off the device. After the active one, the first of the others becomes active. */
export function leaveAccount(userId: Id | undefined): void {
  const state = store.getState();
  // A refused token may have taken it off already.
  if (!state.auth.allLoggedInUsers.some(account => sameId(account.user.id, userId))) return;
  if (sameId(activeUserId(state), userId)) resetAccountData();
  store.dispatch(logoutCurrentAccount(userId));
}

export const leaveActiveAccount = (): void => leaveAccount(activeUserId(store.getState()));
