import { Linking, Platform, Share } from 'react-native';

import { appConstants } from '@/constants/appConstants';
import { isOpenableAddress } from '@/utils/isOpenableAddress';
import { quietly } from '@/utils/quietly';

/** Opens an address in whatever handles it. Nothing happens when nothing does. */
export function goToUrl(url: string): void {
  if (isOpenableAddress(url)) void quietly(Linking.openURL(url), 'An address could not be opened.');
}

const mapLinks: Partial<Record<typeof Platform.OS, string>> = {
  ios: `${appConstants.appleMapPage}?ll=`,
  android: `${appConstants.googleMapPage}?q=`,
};

/** The app's own page in the system's settings, where a refused permission can be granted. */
export const openAppSettings = (): void =>
  void quietly(Linking.openSettings(), 'The settings could not be opened.');

type SharePlace = (lat: number | string, lng: number | string) => void;

/** Opens the system's share sheet with a link to a place. Browsers have none. */
export const shareMapByLatLng: SharePlace | undefined = (lat, lng) => {
  const link = mapLinks[Platform.OS];
  if (!link) return;
  const title = 'Share Location';
  const sheet = Share.share({ message: `${link}${lat},${lng}`, title }, { dialogTitle: title });
  void quietly(sheet, 'A place could not be shared.');
};
