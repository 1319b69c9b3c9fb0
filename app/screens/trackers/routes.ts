import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { ChangeDeviceTrackerScreen } from './ChangeDeviceTrackerScreen';
import { VehicleDeviceScreen } from './VehicleDeviceScreen';
import { VehicleScanDeviceScreen } from './VehicleScanDeviceScreen';

export const trackersRoutes: Routes = {
  [screens.vehcileDevices.allVehicles]: lazyScreen(() => VehicleDeviceScreen),
  [screens.vehcileDevices.vehicleDeviceScan]: recordScreen(() => VehicleScanDeviceScreen),
  [screens.changeVehicleDevice]: lazyScreen(() => ChangeDeviceTrackerScreen),
};
