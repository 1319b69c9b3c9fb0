import { rememberAccount } from '@/store/rememberAccount';
import { quietly } from '@/utils/quietly';

import { authService } from '.';

/** Within this time after the start, the home that opens needs no second request for the account. */
const servesHomeMs = 30_000;
let isServed = () => false;
/** A login brings a fresh record. */
let startRefresh: Promise<unknown> = Promise.resolve(true);

const refresh = () =>
  quietly(authService.getActiveUserData(), 'The account could not be brought up to date.');

/** Brings the account up to date. Without an answer it stays as it is. */
export const refreshAccount = () => void refresh();

/**
 * To be called when the app starts, when it goes on another day, and when another account becomes active. Each visit of a
 * home calls `refreshAccountOnVisit`. Gives `startRefreshSettled()`.
 */
export function refreshAccountAtStart(): Promise<unknown> {
  const [isStillActive, startedAt] = [rememberAccount(), Date.now()];
  isServed = () => isStillActive() && Date.now() - startedAt < servesHomeMs;
  startRefresh = refresh().then(answer => {
    if (!answer) isServed = () => false;
    return answer?.status === 200;
  });
  return startRefresh;
}

/** Settles once the refresh of the start is over, and tells whether it brought a record. */
export const startRefreshSettled = () => startRefresh;

export function refreshAccountOnVisit(): void {
  if (!isServed()) refreshAccount();
  isServed = () => false;
}
