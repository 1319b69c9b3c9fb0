import { sameId } from '@/records/common';
import { activeUserId } from '@/store/selectors';
import { store } from '@/store/store';

import { navigate, navigationRef } from './navigationRef';
import { screens } from './screens';

/** These show another account by themselves. */
const followingRoutes: (string | undefined)[] = [screens.main.dashboard, screens.loader];

/**
 * Closes what one account has opened when another takes over: a login beside it, a refused token or a notification
 * may change it under any screen. Gives the function that ends it.
 */
export function followActiveAccount(): () => void {
  let userId = activeUserId(store.getState());
  return store.subscribe(() => {
    const [previous, present] = [userId, activeUserId(store.getState())];
    userId = present;
    // On the drivers' network somebody may be writing; the way back leads through the loader anyway.
    if (store.getState().app.isSocial) return;
    if (!previous || !present || sameId(previous, present)) return;
    if (!followingRoutes.includes(navigationRef.getCurrentRoute()?.name)) navigate(screens.loader);
  });
}
