import { ScreenTypes } from '@/constants/screenTypes';
import { UserRole } from '@/constants/userRoles';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { refusalText } from '@/services/api';
import { authService } from '@/services/authService';
import type { AccountUser, DriverProfile } from '@/records/account';
import type { Id } from '@/records/common';
import { rememberAccount } from '@/store/rememberAccount';
import { activeUser } from '@/store/selectors';
import { store } from '@/store/store';

import { isRouteBuilt, navigate, navigationRef } from './navigationRef';
import { screens } from './screens';

/** What a driver's record must hold before an induction can be signed. */
const neededOfDriver: (keyof DriverProfile)[] = [
  'cpc_card_image_url',
  'tacho_card_image_url',
  'driving_license_image_url',
  'driver_license_number',
  'driving_license_expiry',
  'driver_card_number',
  'tacho_expiry',
  'dqc_number',
  'dqc_expiry',
];

function hasEveryDetail(user: AccountUser | undefined): boolean {
  const driver = user?.driver;
  if (!driver || !neededOfDriver.every(field => driver[field])) return false;
  return user.role !== UserRole.Driver || Boolean(driver.digital_signature_image_url && user.selfie);
}

/** The induction packs, or first the details that are still missing. */
const inductionRoute = (user: AccountUser | undefined) =>
  hasEveryDetail(user) ? screens.inductionFormListing : screens.inductionUserDetailsGetter;

export const openInductions = (user: AccountUser | undefined): void => navigate(inductionRoute(user));

const hasSignedInductions = (user: AccountUser | undefined) =>
  user?.is_all_indction_pack_signed === 1 && user.driver?.client?.is_induction_pack === 1;

/** The driver about whom the back end is being asked. */
let askedAbout: Id | undefined;

const openVehicles = (type?: ScreenTypes.InstantDDR) => navigate(screens.getUserVehicles, type && { type });

/**
 * Opens the vehicles of a walk-around check, or of an instant one with its `type`. A driver gets there only with
 * every mandatory induction signed. `setBusy` covers the screen while the back end is asked.
 */
export async function openVehicleChecks(
  type: ScreenTypes.InstantDDR | undefined,
  setBusy: (isBusy: boolean) => void,
): Promise<void> {
  const user = activeUser(store.getState());
  const isGated = user?.role === UserRole.Driver && user.driver?.client?.is_induction_pack;
  if (!isGated || hasSignedInductions(user)) return openVehicles(type);

  // Two presses are one question.
  if (askedAbout === user.id) return;
  askedAbout = user.id;
  const isStillActive = rememberAccount();
  const askedOn = navigationRef.getCurrentRoute()?.key;
  setBusy(true);
  const answer = await authService.getActiveUserData().catch(() => undefined);
  setBusy(false);
  askedAbout = undefined;

  // A tapped notification may have led elsewhere while the back end was asked.
  if (!isStillActive() || askedOn !== navigationRef.getCurrentRoute()?.key) return;
  if (answer?.status !== 200) return toasting.showToast(refusalText(answer) || 'Please try again later');
  if (hasSignedInductions(answer.user)) return openVehicles(type);
  const signNow = { text: 'Sign Now', onPress: () => isStillActive() && openInductions(answer.user) };
  showAlert('Alert', 'Please sign all of your mandatory inductions before doing driver checks.', [
    ...(isRouteBuilt(inductionRoute(answer.user)) ? [signNow] : []),
    { text: 'Cancel', style: 'cancel' },
  ]);
}
