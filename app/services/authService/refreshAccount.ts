import { rememberAccount } from '@/store/rememberAccount';

import { authService } from '.';

/** The answer that the start asked for serves the home that opens then, also on a slow phone. */
const servesHomeMs = 30_000;
let isServed = () => false;

const refresh = () => void authService.getActiveUserData().catch(() => undefined);

/** The start of the app, and each visit of a home, want a fresh record of the account. */
export function refreshAccountAtStart(): void {
  const [isStillActive, startedAt] = [rememberAccount(), Date.now()];
  isServed = () => isStillActive() && Date.now() - startedAt < servesHomeMs;
  refresh();
}

export function refreshAccountOnVisit(): void {
  if (!isServed()) refresh();
  isServed = () => false;
}
