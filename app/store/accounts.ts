import type { AccountSession } from './records/account';
import {
  setReportFormCompletedStatus,
  setVehicleDefectInitialData,
  setVehicleStateToInitial,
} from './slices/vehicleCheckSlice';
import { logoutCurrentAccount, setActiveUserData } from './slices/authSlice';
import { setGeneralStateToInitial } from './slices/generalSlice';
import { setReportsStateToInitial } from './slices/reportsSlice';
import { resetTimer } from './slices/vehicleChecksTimerSlice';
import { store } from './store';

/** Nothing of one account may be seen by the next. Every way out of an account goes through here. */
export function resetAccountData(): void {
  store.dispatch(setGeneralStateToInitial());
  store.dispatch(setReportsStateToInitial());
  store.dispatch(setVehicleStateToInitial());
  store.dispatch(resetTimer());
}

export function switchAccount(account: AccountSession): void {
  resetAccountData();
  store.dispatch(setActiveUserData(account));
}

/** Takes the active account off the device; the first of the others becomes active. */
export function leaveActiveAccount(): void {
  const userId = store.getState().auth.activeUserData.user?.id;
  resetAccountData();
  store.dispatch(logoutCurrentAccount(userId));
}

/** Drops a check that was left open. */
export function abandonOpenCheck(): void {
  if (store.getState().vehicleChecks.isReportFormCompleted) return;
  store.dispatch(resetTimer());
  store.dispatch(setReportFormCompletedStatus(true));
  store.dispatch(setVehicleDefectInitialData());
}
