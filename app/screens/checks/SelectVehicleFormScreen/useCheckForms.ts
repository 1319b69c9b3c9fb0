import { usePagedList } from '@/hooks/usePagedList';
import type { CheckForm } from '@/records/checks';
import { sameId, type Id } from '@/records/common';
import { driverChecksService } from '@/services/driverChecksService';
import { useAppSelector } from '@/store/hooks';
import type { VehicleForms } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

/**
 * The check forms of a vehicle: first those on the device, then the present ones. If the device has none of this vehicle,
 * it shows those of the last one, the `lender`, until the answer comes.
 */
export function useCheckForms(vehicleId: Id) {
  const own = usePagedList<CheckForm>({
    onDevice() {
      const [latest] = store.getState().vehicleChecks.vehicleForms;
      return latest && sameId(latest.vehicle_id, vehicleId) ? latest.forms : [];
    },
    load: async () => ({ rows: (await driverChecksService.getVehicleCheckForms(vehicleId)).data?.forms }),
  });

  const latest: VehicleForms | undefined = useAppSelector(state => state.vehicleChecks.vehicleForms[0]);
  const isLent =
    own.rows.length === 0 && latest && latest.forms.length > 0 && !sameId(latest.vehicle_id, vehicleId);
  return isLent
    ? { forms: { ...own, rows: latest.forms }, lender: latest.vehicle_number }
    : { forms: own, lender: undefined };
}
