import type { Id } from './common';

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
