import { sameId, type Id } from '@/records/common';

import { activeUserId } from './selectors';
import { store, type RootState } from './store';

/**
 * Whatever waits belongs to who began it: a position, an answer, a question to the user. Remember the account before
 * waiting, and ask afterwards: once it isn't the active one any more, send nothing and change nothing.
 *
 *   const isStillActive = rememberAccount();
 *   const position = await getLatLong();
 *   if (!isStillActive()) return;
 */
export function rememberAccount(idOf: (state: RootState) => Id | undefined = activeUserId): () => boolean {
  const owner = idOf(store.getState());
  return () => {
    const present = idOf(store.getState());
    return present === owner || sameId(present, owner);
  };
}
