import { vehicleService } from '@/services/vehicleService';
import { useAppSelector } from '@/store/hooks';
import type { VehicleRecord } from '@/records/vehicle';

import { useChoices, type Choices } from './useChoices';

/** The vehicles that the account may see. Those of the last time are offered until the answer comes, and without one. */
export function useVehicleChoices(isNeeded = true): Choices<VehicleRecord> {
  const choices = useChoices(isNeeded, async () => (await vehicleService.getDropdownVehicles()).data);
  return { ...choices, options: useAppSelector(state => state.vehicleChecks.dropdownVehicles) };
}
