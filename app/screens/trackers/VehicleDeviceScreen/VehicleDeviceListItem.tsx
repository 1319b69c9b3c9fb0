import { images } from '@/assets/images';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { RatioImage } from '@/components/media/RatioImage';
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
    <ReportRow
      title={registration_number}
      lines={[[device?.IMEI]]}
      picture={<RatioImage source={images.opacityTrailer} resizeMode="contain" w={14} h={9} />}
      icon={
        <ThemedText color={color} fontFamily={fonts.ltHeavy} fontSize={13}>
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
