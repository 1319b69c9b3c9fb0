import { appConstants } from '@/constants/appConstants';

/** The address at a position, or a text that says why there is none. Never fails. */
export async function getAddressFromLatLng(lat?: number | string, lng?: number | string): Promise<string> {
  if (!Number(lat) || !Number(lng)) return 'No address available';
  try {
    const response = await fetch(`${appConstants.placeSearch}/reverse?format=json&lat=${lat}&lon=${lng}`, {
      headers: { 'User-Agent': 'Drovik', 'Accept-Language': 'en' },
    });
    if (!response.ok) return 'Error loading address';
    const place: { display_name?: string } | null = await response.json();
    return place?.display_name || 'Address not found';
  } catch {
    return 'Error loading address';
  }
}
