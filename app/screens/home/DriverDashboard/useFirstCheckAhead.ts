import { useAnswer } from '@/hooks/useAnswer';
import { driverChecksService } from '@/services/driverChecksService';
import { vehicleService } from '@/services/vehicleService';
import { useAppSelector } from '@/store/hooks';
import { rememberAccount } from '@/store/rememberAccount';
import { activeUserId } from '@/store/selectors';
import { lendForms } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

/** Loads the vehicles, and the check forms of the first one, which all others can borrow. */
async function loadAhead(): Promise<true> {
  const isStillActive = rememberAccount();
  const [vehicle] = (await vehicleService.getVehicles()).data;
  if (!vehicle) return true;
  const { data } = await driverChecksService.getVehicleCheckForms(vehicle.id);
  const { id: vehicle_id, vehicle_number } = vehicle;
  if (isStillActive()) store.dispatch(lendForms({ vehicle_id, vehicle_number, forms: data?.forms ?? [] }));
  return true;
}

/** Loads what the first check needs, since a driver may sign in at the office and begin it in a yard without signal. */
export function useFirstCheckAhead(): void {
  const userId = useAppSelector(activeUserId);
  const isReady = useAppSelector(
    ({ vehicleChecks }) => vehicleChecks.vehiclesDataV3.length > 0 && vehicleChecks.vehicleForms.length > 0,
  );
  useAnswer(!isReady && userId, loadAhead);
}
