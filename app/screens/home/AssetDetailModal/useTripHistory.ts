import { format, isToday } from 'date-fns';

import { usePagedList } from '@/hooks/usePagedList';
import { tripService } from '@/services/tripService';
import type { TripHistoryRow } from '@/records/trip';

const pageSize = 20;

/** Where a vehicle was on one day, point by point. Of today there is no history yet. */
export function useTripHistory(registration_number: string, date: Date) {
  const day = isToday(date) ? undefined : format(date, 'yyyy-MM-dd');

  async function loadDay(page: number) {
    const answer = await tripService.getVehicleTripHistoryData({
      registration_number,
      start_date: day!,
      end_date: day!,
      start_time: '00:00',
      end_time: '23:59',
      page,
      per_page: pageSize,
    });
    const rows = answer.data?.data ?? [];
    // The answer doesn't tell how many pages there are: the last one isn't full.
    return { rows, page, lastPage: rows.length === pageSize ? page + 1 : page };
  }

  return usePagedList<TripHistoryRow>({
    load: day ? loadDay : null,
    key: day,
    // A day that is over gets no new points: no row comes twice.
    idOf: () => undefined,
  });
}
