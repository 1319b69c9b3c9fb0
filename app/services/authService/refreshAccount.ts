import { rememberAccount } from '@/store/rememberAccount';
import { quietly } from '@/utils/quietly';

import { authService } from '.';

/** The answer that the start asked for serves the home that opens then, also on a slow phone. */
const servesHomeMs = 30_000;
let isServed = () => false;

/** Brings the account up to date. Without an answer it stays as it is. */
export const refreshAccount = () =>
  void quietly(authService.getActiveUserData(), 'The account could not be brought up to date.');

/** The start of the app, and each visit of a home, want a fresh record of the account. */
export function refreshAccountAtStart(): void {
  const [isStillActive, startedAt] = [rememberAccount(), Date.now()];
  isServed = () => isStillActive() && Date.now() - startedAt < servesHomeMs;
  refreshAccount();
}

export function refreshAccountOnVisit(): void {
  if (!isServed()) refreshAccount();
  isServed = () => false;
}
