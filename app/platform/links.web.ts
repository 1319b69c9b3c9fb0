import { isOpenableAddress } from '@/utils/isOpenableAddress';

/** Without a way for the other page back into this one. */
export function goToUrl(url: string): void {
  if (isOpenableAddress(url)) window.open(url, '_blank', 'noopener');
}

/** A browser asks for each permission by itself. */
export function openAppSettings(): void {}

/** Positions are shared from phones only, whose own map opens them. */
export const shareMapByLatLng = undefined;
