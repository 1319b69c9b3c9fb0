import { vehicleService } from '@/services/vehicleService';
import { useAppSelector } from '@/store/hooks';
import type { VehicleRecord } from '@/records/vehicle';

import { useChoices, type Choices } from './useChoices';

/** The vehicles that the account may see. Until the answer comes, and without one, the list of the last time is offered. */
export function useVehicleChoices(isNeeded = true): Choices<VehicleRecord> {
  const choices = useChoices(isNeeded, async () => (await vehicleService.getDropdownVehicles()).data);
  return { ...choices, options: useAppSelector(state => state.vehicleChecks.dropdownVehicles) };
}
