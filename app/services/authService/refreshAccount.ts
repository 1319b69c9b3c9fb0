import { rememberAccount } from '@/store/rememberAccount';
import { quietly } from '@/utils/quietly';

import { authService } from '.';

/** Within this time after the start, the home that opens needs no second request for the account. */
const servesHomeMs = 30_000;
let isServed = () => false;
let startRefresh: Promise<unknown> = Promise.resolve();

const refresh = () =>
  quietly(authService.getActiveUserData(), 'The account could not be brought up to date.');

/** Brings the account up to date. Without an answer it stays as it is. */
export const refreshAccount = () => void refresh();

/**
 * To be called when the app starts, and when it goes on another day. Each visit of a home calls `refreshAccountOnVisit`.
 * Gives `startRefreshSettled()`.
 */
export function refreshAccountAtStart(): Promise<unknown> {
  const [isStillActive, startedAt] = [rememberAccount(), Date.now()];
  isServed = () => isStillActive() && Date.now() - startedAt < servesHomeMs;
  startRefresh = refresh().then(answer => {
    if (!answer) isServed = () => false;
  });
  return startRefresh;
}

/** Settles once the refresh of the start is over, whether or not there was an answer. */
export const startRefreshSettled = () => startRefresh;

export function refreshAccountOnVisit(): void {
  if (!isServed()) refreshAccount();
  isServed = () => false;
}
