import type { Id } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { useAppSelector } from '@/store/hooks';

/**
 * The last odometer reading of the chosen vehicle. After another account was active, only the vehicle's own record has it.
 */
export const useLastOdometer = ({ last_odometer_reading }: VehicleRecord): Id =>
  useAppSelector(state => state.vehicleChecks.lastOdoMeterReading) || (last_odometer_reading ?? '');
