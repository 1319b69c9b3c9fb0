import type { PushData, PushMessage } from '@/platform/push';
import { sameId } from '@/records/common';
import { activeUserId } from '@/store/selectors';
import { persistor, store } from '@/store/store';

import { handleNotificationNavigation, type NotificationPayload } from './handleNotificationNavigation';
import { navigationRef } from './navigationRef';

/** A notification comes as an event, as a message or as its data alone. */
type Wrapped = { notification?: { data?: PushData }; data?: PushData };

export function routeNotification(payload: Wrapped | PushData | null | undefined): void {
  const wrapped = payload as Wrapped | undefined;
  handleNotificationNavigation(
    (wrapped?.notification?.data ?? wrapped?.data ?? payload) as NotificationPayload,
  );
}

let isRestored = false;
void persistor.restored.then(() => (isRestored = true));

/**
 * A message that merely arrives in the background opens its screen only where that disturbs nothing:
 * it must not switch the account or leave an open check. The tap opens the others.
 */
export function handleBackgroundMessage({ data }: PushMessage): void {
  const state = store.getState();
  const isOwn = !data?.userId || sameId(data.userId, activeUserId(state));
  if (isRestored && navigationRef.isReady() && state.vehicleChecks.isReportFormCompleted && isOwn)
    handleNotificationNavigation(data);
}
