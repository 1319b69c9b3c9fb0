import type { VehicleRecord } from '@/records/vehicle';
import { sameId } from '@/records/common';

import { store } from './store';

/**
 * Most drivers take the same few vehicles: these come first, the others stay in their order. In front of a part of the
 * fleet they come whether they are in that part or not.
 */
export function lastUsedFirst(vehicles: VehicleRecord[], { isPart = false } = {}): VehicleRecord[] {
  const { recentVehicles } = store.getState().vehicleChecks;
  const first = recentVehicles.flatMap(
    recent => vehicles.find(({ id }) => sameId(id, recent.id)) ?? (isPart ? recent : []),
  );
  return [...first, ...vehicles.filter(vehicle => !first.includes(vehicle))];
}
