import { format, isToday } from 'date-fns';

import { usePagedList } from '@/hooks/usePagedList';
import { tripService } from '@/services/tripService';
import type { TripHistoryRow } from '@/records/trip';

const pageSize = 20;

/** A vehicle's positions on one day, by page. Today has no history yet. */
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
    // The answer doesn't tell the number of pages: the last one is the first that isn't full.
    return { rows, page, lastPage: rows.length === pageSize ? page + 1 : page };
  }

  return usePagedList<TripHistoryRow>({
    load: day ? loadDay : null,
    key: day,
    // The points have no id. None comes twice, since a past day gets no new ones.
    idOf: () => undefined,
  });
}
