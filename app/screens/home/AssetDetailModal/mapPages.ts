import { format, isValid, parse } from 'date-fns';

import type { Id } from '@/records/common';
import { serverPage } from '@/utils/serverPage';

/** The page that follows a vehicle live. */
export const livePage = (companyId: Id | undefined, registration: string) =>
  serverPage('location-live-tracking-mobile/kheer', companyId, registration);

/** The page with a vehicle's way on one day. It takes "05-03-2025" and "2025-03-05". */
export const dayPage = (companyId: Id | undefined, registration: string, day: string) =>
  serverPage('vehicle-map-history-mobile/halwa', companyId, registration, day);

const pageDay = 'd-MMM-yyyy';

/** The day in the page's address, which ends in "5-Mar-2025" after the user has turned it by its own buttons. */
export function dayOfPage(pageAddress: string): Date | undefined {
  const text = pageAddress.slice(pageAddress.lastIndexOf('/') + 1);
  const day = parse(text, pageDay, new Date());
  return isValid(day) && format(day, pageDay) === text ? day : undefined;
}
