import type { Id } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { signatoryService } from '@/services/signatoryService';
import { trailersService } from '@/services/trailersService';
import { vehicleService } from '@/services/vehicleService';
import { useAppSelector } from '@/store/hooks';

import { useChoices, type Choices } from './useChoices';

/** The vehicles that the account may see. Until the answer comes, and without one, the list of the last time is offered. */
export function useVehicleChoices(isNeeded = true): Choices<VehicleRecord> {
  const choices = useChoices(isNeeded, async () => (await vehicleService.getDropdownVehicles()).data);
  return { ...choices, options: useAppSelector(state => state.vehicleChecks.dropdownVehicles) };
}

/** The trailers that the account may see. */
export const useTrailerChoices = (isNeeded = true) =>
  useChoices(isNeeded, trailersService.getTrailerDropdown);

/** The drivers of a company. Without a company there are none. */
export const useDriverChoices = (companyId: Id | null | undefined) =>
  useChoices(companyId, async () => (await signatoryService.getDriverssDropdown(companyId!)).data ?? null);

/** The customers whom an installer looks after. */
export const useCustomerChoices = (isNeeded = true) =>
  useChoices(isNeeded, async () => (await signatoryService.getClientsDropdown()).data ?? null);

/** The check forms by which reports can be filtered. */
export const useCheckTypeChoices = (isNeeded = true) =>
  useChoices(isNeeded, async () => (await vehicleService.getDDRFormsDropdown()).data.data?.forms ?? null);
