import type { VehicleRecord } from '@/records/vehicle';
import { store } from './store';

/** Most drivers take the same vehicle every day: it comes first, the others stay in their order. */
export function lastUsedFirst(vehicles: VehicleRecord[]): VehicleRecord[] {
  const lastUsed = store.getState().vehicleChecks.selectedVehicleNumber;
  const [first, others] = [true, false].map(isWanted =>
    vehicles.filter(({ vehicle_number }) => (vehicle_number === lastUsed) === isWanted),
  );
  return [...first, ...others];
}
