import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { UserRole } from '@/constants/userRoles';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { readNumberPlate } from '@/services/plateRecognition';
import { vehicleService } from '@/services/vehicleService';
import type { VehicleRecord } from '@/records/vehicle';
import { activeRole } from '@/store/selectors';
import { store } from '@/store/store';

import { getHighestScorePlate } from './getHighestScorePlate';

/**
 * Finds a vehicle by a photo of its number plate, and opens it. If nobody has that vehicle, managers can add it: `add`
 * gets the registration, if it could be read.
 */
export function usePlateSearch(open: (vehicle: VehicleRecord) => void, add: (plate: string) => void) {
  const [isRecognizing, setIsRecognizing] = useState(false);
  const navigation = useNavigation();

  const isManager = () => activeRole(store.getState()) === UserRole.Signatory;

  const offerToAdd = (plate = '') =>
    showAlert('Alert', 'No vehicle found, Do you want to add it manually? ', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'OK', onPress: () => add(plate) },
    ]);

  async function checkSingleVehicle(registration: string) {
    const { data } = await vehicleService.checkSingleVehicleV3(registration);
    // The driver may have gone on by hand meanwhile.
    if (!navigation.isFocused()) return;
    const isKnown = Number(data?.is_vehicle_exists) === 1;
    const isOwn = Number(data?.own_company) === 1;
    if (isKnown && isOwn && data?.vehicle?.id) open(data.vehicle);
    else if (isOwn || !isManager()) showAlert('Vehicle not found');
    else if (isKnown) showAlert('Vehicle already exists and owned by another company');
    else offerToAdd(registration);
  }

  function tellFailure() {
    if (navigation.isFocused())
      toasting.showToast('The photo could not be checked. Please search by typing.');
  }

  async function recognizePlate(photo: string) {
    setIsRecognizing(true);
    const answer = await readNumberPlate(photo).catch(() => undefined);
    setIsRecognizing(false);
    if (!answer) return tellFailure();
    const plate = getHighestScorePlate(answer);
    if (plate) await checkSingleVehicle(plate).catch(tellFailure);
    else if (!navigation.isFocused()) return;
    else if (isManager()) offerToAdd();
    else showAlert('Alert', 'Vehicle not found');
  }

  return { isRecognizing, recognizePlate };
}
