import { VehicleRow } from '@/components/lists/VehicleRow';
import { ThemedText } from '@/components/text/ThemedText';
import { navigate, screens } from '@/navigation';
import type { TelematicsVehicle } from '@/records/telematics';
import { colors, fonts } from '@/theme';

type Props = { vehicle: TelematicsVehicle; isInstaller: boolean; selectedC: string };

function trackerState({ device }: TelematicsVehicle) {
  if (device?.status == null) return { text: 'No Tracker', color: colors.errorRed };
  return device.status === 'Active'
    ? { text: 'Active Tracker', color: colors.primaryGreen }
    : { text: 'InActive Tracker', color: colors.errorRed };
}

export function VehicleDeviceListItem({ vehicle, isInstaller, selectedC }: Props) {
  const { id, registration_number, device } = vehicle;
  const { text, color } = trackerState(vehicle);
  return (
    <VehicleRow
      plate={registration_number}
      note={device?.IMEI}
      icon={
        <ThemedText color={color} fontFamily={fonts.ltHeavy} fontSize="small">
          {text}
        </ThemedText>
      }
      onPress={() =>
        navigate(screens.vehcileDevices.vehicleDeviceScan, {
          id,
          registration_number,
          isInstaller,
          selectedC,
        })
      }
    />
  );
}
