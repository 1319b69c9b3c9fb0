import { pellundUrlConstants } from '@/constants/pellundUrlConstants';
import type { Id } from '@/records/common';

import { callPellund } from '../pellund';

/** A span of time, days as "yyyy-MM-dd" and times as "HH:mm". */
export type TripHistoryRequest = {
  registration_number: string;
  start_date: string;
  end_date: string;
  start_time: string;
  end_time: string;
  page: number;
  per_page: number;
};

/** A point of a vehicle's way, at `dateTime` "yyyy-MM-dd HH:mm:ss". */
export type TripHistoryRow = {
  id?: Id;
  dateTime?: string;
  speed?: number | string | null;
  odometer_value?: number | string | null;
  driver_1_name?: string | null;
  driver_1_surname?: string | null;
  /** "0" to "5". */
  driver1_working_state?: string | null;
  fuel_level?: number | string | null;
  ignition?: number | null;
  movement?: number | null;
};

export const tripService = {
  /** A page with fewer rows than `per_page` is the last one. */
  getVehicleTripHistoryData: (request: TripHistoryRequest) =>
    callPellund<{ data?: { data?: TripHistoryRow[] } }>({
      path: pellundUrlConstants.getTripHistoryVehicleData,
      body: request,
    }),

  getDriverOrVehicleAllActivityData: (body: Record<string, unknown>) =>
    callPellund({ path: pellundUrlConstants.getVehicleOrDriverAllActivity, body }),
};
