import { useMemo } from 'react';

import { sidebarIcons } from '@/assets/sidebarIcons';
import { RecordList } from '@/components/lists/RecordList';
import { VehicleRow } from '@/components/lists/VehicleRow';
import { RatioImage } from '@/components/media/RatioImage';
import { usePagedList } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { VehicleWithMapData } from '@/records/vehicle';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import { useAppSelector } from '@/store/hooks';
import { colors } from '@/theme';

const renderVehicle = ({ vehicle_number, device_id }: VehicleWithMapData) => (
  <VehicleRow
    plate={vehicle_number}
    icon={<RatioImage source={sidebarIcons.videoMonitoring} w={6} h={6} tintColor={colors.primary} />}
    onPress={() => navigate(screens.videoListingForMonitor, { dId: device_id, vNo: vehicle_number })}
  />
);

/** The vehicles with cameras. The list begins with those of the live map. */
export function VideoMonitoringScreen() {
  const onMap = useAppSelector(state => state.vehicleChecks.vehiclesWithMapData);
  const list = usePagedList({
    load: async () => ({ rows: await vehiclesManagementService.getSignatoryVehiclesSmallData() }),
  });
  const vehicles = list.hasLoaded ? list.rows : onMap;
  const rows = useMemo(() => vehicles.filter(({ device_id }) => device_id), [vehicles]);
  return <RecordList title="Select Vehicle" records={{ ...list, rows }} renderRow={renderVehicle} />;
}
