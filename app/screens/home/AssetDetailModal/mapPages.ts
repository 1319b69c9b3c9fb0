import { format, isValid, parse } from 'date-fns';

import type { Id } from '@/records/common';
import { serverPage } from '@/utils/serverPage';

/** The page that follows a vehicle. */
export const livePage = (companyId: Id | undefined, registration: string) =>
  serverPage('location-live-tracking-mobile/kheer', companyId, registration);

/** The page of the way that a vehicle took on one day; it reads "05-03-2025" and "2025-03-05". */
export const dayPage = (companyId: Id | undefined, registration: string, day: string) =>
  serverPage('vehicle-map-history-mobile/halwa', companyId, registration, day);

const pageDay = 'd-MMM-yyyy';

/** The day to which the user has turned a page by its own buttons: its address then ends in "5-Mar-2025". */
export function dayOfPage(pageAddress: string): Date | undefined {
  const text = pageAddress.slice(pageAddress.lastIndexOf('/') + 1);
  const day = parse(text, pageDay, new Date());
  return isValid(day) && format(day, pageDay) === text ? day : undefined;
}
