import type { AccountSession } from '@/records/account';
import { sameId, type Id } from '@/records/common';

import { isSamePerson, leaveNetwork } from './community';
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

/**
 * Takes an account off the device. After the active one, the first of the others becomes active. The same person's sign-in
 * to the drivers' network goes along, or the next driver would act as them: its token is given, to be ended there too.
 */
export function leaveAccount(userId: Id | undefined): string | undefined {
  const state = store.getState();
  const account = state.auth.allLoggedInUsers.find(({ user }) => sameId(user.id, userId));
  // A refused token may have taken it off already.
  if (!account) return undefined;
  if (sameId(activeUserId(state), userId)) resetAccountData();
  store.dispatch(logoutCurrentAccount(userId));
  return isSamePerson(account.user, state.social.loggedInAuth?.user) ? leaveNetwork() : undefined;
}
