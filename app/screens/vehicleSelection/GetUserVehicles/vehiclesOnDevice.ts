import type { VehicleRecord } from '@/records/vehicle';
import { lastUsedFirst } from '@/store/lastUsedFirst';
import { store } from '@/store/store';

import { cutAtHits } from './HighlightedText';

/** The back end doesn't search for shorter texts. */
const shortestSearch = 3;

/**
 * Vehicles on the device: without a search the page that was shown last, with a search all matches among those ever
 * listed.
 */
export function vehiclesOnDevice(searchText: string): VehicleRecord[] {
  const { vehiclesDataV3, dropdownVehicles, vehiclesData, recentVehicles } = store.getState().vehicleChecks;
  if (searchText.length < shortestSearch) return lastUsedFirst(vehiclesDataV3, { isPart: true });

  // The later ones count: what pickers offer comes without wheel plans.
  const known = [...dropdownVehicles, ...vehiclesData, ...recentVehicles, ...vehiclesDataV3].map(
    vehicle => [String(vehicle.id), vehicle] as const,
  );
  return lastUsedFirst([...new Map(known).values()]).filter(
    ({ vehicle_number }) => cutAtHits(vehicle_number, searchText).length > 1,
  );
}
