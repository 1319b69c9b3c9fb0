import { authService } from '.';

/** How long the answer that the start asked for serves the home that opens then. */
const servesHomeMs = 5000;
let startedAt = -Infinity;

const refresh = () => void authService.getActiveUserData().catch(() => undefined);

/** The start of the app, and each visit of a home, want a fresh record of the account. */
export function refreshAccountAtStart(): void {
  startedAt = Date.now();
  refresh();
}

export function refreshAccountOnVisit(): void {
  const isServed = Date.now() - startedAt < servesHomeMs;
  startedAt = -Infinity;
  if (!isServed) refresh();
}
