import { useEffect } from 'react';

import { openTapped } from './navigation/pushRouting';
import { followAppState, isAppActive } from './platform/appWindow';
import {
  deleteNotificationChannels,
  displayNotification,
  getPushToken,
  getStartMessage,
  onForegroundMessage,
  onOpenedFromBackground,
  requestNotificationPermission,
  type PushData,
  type PushMessage,
} from './platform/push';
import { sameId } from './records/common';
import { setFcmToken } from './store/slices/generalSlice';
import { persistor, store } from './store/store';
import { eventEmitter } from './utils/eventEmitter';
import { quietly } from './utils/quietly';

/** How long to wait before a tapped notification opens its screen: the app comes up first, slowest from the background. */
const afterBackground = 3000;
const afterStart = 2000;
const afterPress = 2000;

async function fetchToken() {
  const token = await getPushToken();
  if (token) store.dispatch(setFcmToken(token));
}

const register = () => void quietly(fetchToken(), 'The device could not be registered for push messages.');

/** Phones change hands: nobody is shown a message for an account that isn't signed in here. */
async function showMessage(message: PushMessage) {
  const userId = message.data?.userId;
  if (userId) await persistor.restored;
  const { allLoggedInUsers } = store.getState().auth;
  if (!userId || allLoggedInUsers.some(({ user }) => sameId(user.id, userId)))
    await displayNotification(message);
}

function openIn(delay: number, message: PushMessage | PushData | undefined, isWanted = () => true) {
  if (message) setTimeout(() => isWanted() && void openTapped(message), delay);
}

/** Called before anything is drawn: that is when the press that started the app is told. */
export const followPresses = () =>
  eventEmitter.on<PushData>('notificationReceived', data => openIn(afterPress, data, isAppActive));

/** Registers the device for push messages, shows those that arrive and opens the screens of those that are tapped. */
export function usePushMessages() {
  useEffect(() => {
    void deleteNotificationChannels(['fcm_fallback_notification_channel']);
    void quietly(requestNotificationPermission(), 'The user could not be asked to allow notifications.');
    register();
    const opening = getStartMessage().then(message => openIn(afterStart, message));
    void quietly(opening, 'The message that started the app could not be opened.');

    const subscriptions = [
      onForegroundMessage(
        message => void quietly(showMessage(message), 'A push message could not be shown.'),
      ),
      onOpenedFromBackground(message => openIn(afterBackground, message)),
      // Without a signal there was no token, and phones keep the app for days: nobody would be notified of anything.
      followAppState(state => state === 'active' && !store.getState().general.fcmToken && register()),
    ];
    return () => subscriptions.forEach(end => end());
  }, []);
}
