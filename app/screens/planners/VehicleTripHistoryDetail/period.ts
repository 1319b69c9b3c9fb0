import { addDays, startOfMinute } from 'date-fns';

import type { Id } from '@/records/common';
import { writeDate } from '@/utils/dates';
import { serverPage } from '@/utils/serverPage';

export type Period = { from?: Date; to?: Date };

const longestDays = 7;

/** Why a period can't be shown. `changed` is the end that was just picked. Ignores seconds, which nobody sees. */
export function refusePeriod({ from, to }: Period, changed: keyof Period): string | undefined {
  if (!from || !to) return undefined;
  const [start, end] = [startOfMinute(from), startOfMinute(to)];
  if (start > end)
    return changed === 'from'
      ? 'From date and time should not be greater than To date and time.'
      : 'To date and time should not be less than from date and time.';
  return end > addDays(start, longestDays) ? 'Selected range should not more then 7 days' : undefined;
}

/** The address of the page with a vehicle's trips. */
export const tripHistoryPage = (vehicleId: Id, from: Date, to: Date) =>
  [
    serverPage('pellundTripHistoryWebview', vehicleId),
    ...['yyyy-MM-dd', 'HH:mm:ss'].flatMap(pattern => [from, to].map(date => writeDate(date, pattern))),
  ].join('/');
