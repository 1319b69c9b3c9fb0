import { ScreenTypes, TyreWheelManagementType } from '@/constants/screenTypes';
import { navigate, screens, type VehicleRoad } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import type { VehicleRecord } from '@/records/vehicle';
import {
  setChosenVehicle,
  setClientId,
  setLastOdoMeterReading,
  setSelectedVehicleNumber,
  setVehicleId,
} from '@/store/slices/vehicleCheckSlice';
import { activeUserId } from '@/store/selectors';
import { store } from '@/store/store';

import { checkVehicleDateDifference } from './checkVehicleDateDifference';

/** Puts a vehicle into the draft of the check or reading that follows. */
function chooseVehicle(vehicle: VehicleRecord) {
  const { id, client_id, vehicle_number, last_odometer_reading } = vehicle;
  // First, since the next action also changes the copy of the vehicle with this id.
  store.dispatch(setVehicleId(String(id)));
  store.dispatch(setLastOdoMeterReading(String(last_odometer_reading ?? '')));
  store.dispatch(setClientId(client_id ?? 0));
  store.dispatch(setSelectedVehicleNumber(vehicle_number));
  store.dispatch(setChosenVehicle({ vehicle, userId: activeUserId(store.getState()) }));
}

function openTorque(item: VehicleRecord) {
  const { recentTorqueReports } = store.getState().vehicle;
  if (checkVehicleDateDifference(recentTorqueReports, item.vehicle_number))
    return navigate(screens.torque.vehicleTyreReadingScreen, { item });
  showAlert(
    'Alert',
    'The difference between the current time and the last torque time is less than 30 minutes.',
  );
}

/** Chooses a vehicle, and opens the next step. */
export function openVehicle(vehicle: VehicleRecord, road: VehicleRoad): void {
  chooseVehicle(vehicle);
  switch (road) {
    case TyreWheelManagementType.Vehicle:
      return navigate(screens.tyre.tyreReadingScreen, { item: vehicle });
    case TyreWheelManagementType.VehicleTorque:
      return openTorque(vehicle);
    case ScreenTypes.InstantDDR:
      return navigate(screens.main.driverChecks.odoMeterReadingForm, {
        vehicleData: vehicle,
        screenType: road,
      });
    default:
      navigate(screens.main.driverChecks.selectShift);
  }
}
