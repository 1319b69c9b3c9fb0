import { Linking, Platform, Share } from 'react-native';

import { appConstants } from '@/constants/appConstants';
import { isOpenableAddress } from '@/utils/isOpenableAddress';

/** Opens an address in whatever handles it. Nothing happens when nothing does. */
export function goToUrl(url: string): void {
  if (isOpenableAddress(url)) Linking.openURL(url).catch(() => undefined);
}

const mapLinks: Partial<Record<typeof Platform.OS, string>> = {
  ios: `${appConstants.appleMapPage}?ll=`,
  android: `${appConstants.googleMapPage}?q=`,
};

/** The app's own page in the system's settings, where a refused permission can be granted. */
export const openAppSettings = (): void => void Linking.openSettings().catch(() => undefined);

/** Opens the system's share sheet with a link to a place. */
export function shareMapByLatLng(lat: number | string, lng: number | string): void {
  const link = mapLinks[Platform.OS];
  if (!link) return;
  const title = 'Share Location';
  Share.share({ message: `${link}${lat},${lng}`, title }, { dialogTitle: title }).catch(() => undefined);
}
