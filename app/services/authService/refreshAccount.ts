import { authService } from '.';

/** The answer that the start asked for serves the home that opens then, also on a slow phone. */
const servesHomeMs = 30_000;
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
