import type { Id } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { useAppSelector } from '@/store/hooks';

/** What the odometer of the chosen vehicle showed last time. Another account in between leaves its own record alone. */
export const useLastOdometer = ({ last_odometer_reading }: VehicleRecord): Id =>
  useAppSelector(state => state.vehicleChecks.lastOdoMeterReading) || (last_odometer_reading ?? '');
