import { appConstants } from '@/constants/appConstants';
import type { SocialPlace } from '@/records/social';
import { withinTime } from '@/utils/withinTime';

import { longestWait } from '../api';

/** The public place search wants to know which app asks, and whom to write to. */
const userAgent = `Drovik/11.9.1 (${appConstants.placeSearchContact})`;

/** Finds places by name. Fails without an answer, which isn't the same as "none". */
export async function searchAddress(query: string): Promise<SocialPlace[]> {
  if (!query) return [];
  const address = `${appConstants.placeSearch}/search?q=${encodeURIComponent(query)}&format=json`;
  const headers = { Accept: 'application/json', 'User-Agent': userAgent };
  return withinTime(longestWait, async signal => {
    const response = await fetch(address, { headers, signal });
    if (!response.ok) throw response;
    const places: unknown = await response.json();
    return Array.isArray(places) ? places : [];
  });
}
