import { appConstants } from '@/constants/appConstants';
import type { SocialPlace } from '@/records/social';

/** The public service wants to know who asks. */
const userAgent = `Drovik/11.9.1 (${appConstants.placeSearchContact})`;

/** Places by their name. It never fails: without an answer there are none. */
export async function searchAddress(query: string): Promise<SocialPlace[]> {
  if (!query) return [];
  try {
    const address = `${appConstants.placeSearch}/search?q=${encodeURIComponent(query)}&format=json`;
    const response = await fetch(address, {
      headers: { Accept: 'application/json', 'User-Agent': userAgent },
    });
    const places: unknown = response.ok ? await response.json() : [];
    return Array.isArray(places) ? places : [];
  } catch {
    return [];
  }
}
