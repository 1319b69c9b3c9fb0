import { sidebarIcons } from '@/assets/sidebarIcons';
import { RecordList } from '@/components/lists/RecordList';
import { VehicleRow } from '@/components/lists/VehicleRow';
import { RatioImage } from '@/components/media/RatioImage';
import { usePagedList } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { VehicleWithMapData } from '@/records/vehicle';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import { store } from '@/store/store';
import { colors } from '@/theme';

const withDevice = (vehicles: VehicleWithMapData[]) => vehicles.filter(({ device_id }) => device_id);

const renderVehicle = ({ vehicle_number, device_id }: VehicleWithMapData) => (
  <VehicleRow
    plate={vehicle_number}
    icon={<RatioImage source={sidebarIcons.videoMonitoring} w={6} h={6} tintColor={colors.primary} />}
    onPress={() => navigate(screens.videoListingForMonitor, { dId: device_id, vNo: vehicle_number })}
  />
);

/** The vehicles with cameras: those of the live map, as the home knows them, brought up to date. */
export function VideoMonitoringScreen() {
  const list = usePagedList({
    load: async () => ({ rows: withDevice(await vehiclesManagementService.getSignatoryVehiclesSmallData()) }),
    onDevice: () => withDevice(store.getState().vehicleChecks.vehiclesWithMapData),
  });
  return <RecordList title="Select Vehicle" records={list} renderRow={renderVehicle} />;
}
