import type { VehicleRecord } from '@/records/vehicle';
import { sameId } from '@/records/common';

import { store } from './store';

/**
 * Most drivers take the same few vehicles: these come first, the others stay in their order. With `isPart`, `vehicles` is
 * only a part of the fleet, and the recent ones come first even if they aren't in it.
 */
export function lastUsedFirst(vehicles: VehicleRecord[], { isPart = false } = {}): VehicleRecord[] {
  const { recentVehicles } = store.getState().vehicleChecks;
  const first = recentVehicles.flatMap(
    recent => vehicles.find(({ id }) => sameId(id, recent.id)) ?? (isPart ? recent : []),
  );
  return [...first, ...vehicles.filter(vehicle => !first.includes(vehicle))];
}
