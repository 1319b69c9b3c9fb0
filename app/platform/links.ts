import { Linking, Platform, Share } from 'react-native';

import { appConstants } from '@/constants/appConstants';

/** Opens an address in whatever handles it. Nothing happens when nothing does. */
export function goToUrl(url: string): void {
  Linking.openURL(url).catch(() => undefined);
}

/** Opens the system's share sheet. */
export function shareText(message: string, title?: string): void {
  Share.share({ message, title }, { dialogTitle: title }).catch(() => undefined);
}

const mapLinks: Partial<Record<typeof Platform.OS, string>> = {
  ios: `${appConstants.appleMapPage}?ll=`,
  android: `${appConstants.googleMapPage}?q=`,
};

export function shareMapByLatLng(lat: number | string, lng: number | string): void {
  const link = mapLinks[Platform.OS];
  if (link) shareText(`${link}${lat},${lng}`, 'Share Location');
}
