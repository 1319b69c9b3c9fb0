import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { navigate, screens } from '@/navigation';
import { showAlert, type AlertButton } from '@/platform/dialogs';
import { checkAppNetwork2 } from '@/services/checkNetwork/checkAppNetwork';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import type { VehicleWithMapData } from '@/records/vehicle';
import { rememberAccount } from '@/store/rememberAccount';

import { hasIssues } from './markers';

const follow = (item: VehicleWithMapData) =>
  navigate(screens.main.assetDetailModal, { item, isHideDate: true, isLive: true });

const listed = (issues: string[]) =>
  issues.map((issue, index) => `${index + 1}. ${issue || 'Unknown issue'}`).join('\n');

/** Opens a vehicle of the map. If it has issues, they are shown first. */
export function useVehicleIssues() {
  const navigation = useNavigation();
  const [loadingId, setLoadingId] = useState<number>();

  async function openVehicle(vehicle: VehicleWithMapData) {
    if (!hasIssues(vehicle)) return follow(vehicle);
    if (vehicle.id === loadingId) return;
    const isStillActive = rememberAccount();
    setLoadingId(vehicle.id);
    const alert = await alertOf(vehicle, () => isStillActive() && follow(vehicle));
    setLoadingId(undefined);
    if (isStillActive() && navigation.isFocused()) showAlert(...alert);
  }

  return { loadingId, openVehicle };
}

async function alertOf(
  vehicle: VehicleWithMapData,
  followIt: () => void,
): Promise<Parameters<typeof showAlert>> {
  const understood: AlertButton[] = [{ text: 'ok' }];
  if (!(await checkAppNetwork2()))
    return ['No Internet', 'Please check your connection and try again.', understood];

  const choices: AlertButton[] = [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Live Tracking', onPress: followIt },
  ];
  try {
    const issues = await vehiclesManagementService.getVehicleIssues(vehicle.id);
    return issues.length
      ? [`Vehicle Alert (${vehicle.vehicle_number})`, listed(issues), choices, { cancelable: true }]
      : ['Vehicle Issues', 'No issues found for this vehicle.', choices];
  } catch {
    return ['Error', 'Failed to load issues. Please try again.', understood];
  }
}
