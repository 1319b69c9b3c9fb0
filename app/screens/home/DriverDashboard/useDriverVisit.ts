import { appConstants } from '@/constants/appConstants';
import { UserRole } from '@/constants/userRoles';
import { startBackgroundTimer } from '@/platform/backgroundTimer';
import { getLatLong } from '@/platform/location';
import { refreshAccountOnVisit } from '@/services/authService/refreshAccount';
import { dueCardsOfDriver } from '@/services/cardExpiry';
import { generalService } from '@/services/generalService';
import type { Id } from '@/records/common';
import { rememberAccount } from '@/store/rememberAccount';
import { activeUser, isConnected } from '@/store/selectors';
import { store } from '@/store/store';
import { quietly } from '@/utils/quietly';

import { useTachoCardWarning } from '../useTachoCardWarning';
import { useVisit } from '../useVisit';

/** Sends the position once. If that fails, the next run tries again. */
const postPosition = (userId: Id) => async () => {
  const isStillActive = rememberAccount();
  const position = await getLatLong({ runsByItself: true }).catch(() => undefined);
  if (!position || !isStillActive()) return;
  const sending = generalService.sendDriverLiveLocation(userId, position.lat, position.lng);
  await quietly(sending, 'The position could not be sent.');
};

/**
 * While the driver looks at the home: refreshes the account, warns about the driver's own card, and sends the position to
 * the company. Draw the modal that it gives.
 */
export function useDriverVisit() {
  const { warn, modal } = useTachoCardWarning();

  useVisit(() => {
    const state = store.getState();
    const user = activeUser(state);
    const visit = new AbortController();

    if (isConnected(state)) refreshAccountOnVisit();
    const cardNumber = user?.driver?.driver_card_number;
    if (cardNumber) void warn(() => dueCardsOfDriver(cardNumber), visit.signal);
    const stopPosting =
      user?.role === UserRole.Driver
        ? startBackgroundTimer(postPosition(user.id), appConstants.driverLocationSendingTime)
        : undefined;

    return () => {
      visit.abort();
      stopPosting?.();
    };
  });

  return modal;
}
