import { pellundUrlConstants } from '@/constants/pellundUrlConstants';
import type { TripHistoryRow } from '@/records/trip';

import { callPellund } from './callPellund';

/** A span of time: days as "yyyy-MM-dd", times as "HH:mm". */
export type TripHistoryRequest = {
  registration_number: string;
  start_date: string;
  end_date: string;
  start_time: string;
  end_time: string;
  page: number;
  per_page: number;
};

export const tripService = {
  /** A page with fewer rows than `per_page` is the last one. */
  getVehicleTripHistoryData: (request: TripHistoryRequest) =>
    callPellund<{ data?: { data?: TripHistoryRow[] } }>({
      path: pellundUrlConstants.getTripHistoryVehicleData,
      body: request,
      accept: 'http',
    }),
};
