import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DriverActivityChart, VehicleActivityChart } from './ActivityChart';
import { DriverSelectionForActivityChart, VehicleSelectionForActivityChart } from './SelectForActivityChart';

export const activityChartsRoutes: Routes = {
  [screens.selectDriverForActivityChart]: recordScreen(() => DriverSelectionForActivityChart),
  [screens.selectVehicleForActivityChart]: recordScreen(() => VehicleSelectionForActivityChart),
  [screens.driverActivityChart]: recordScreen(
    () => DriverActivityChart,
    ({ apiParam }) => apiParam,
  ),
  [screens.vehicleActivityChart]: recordScreen(
    () => VehicleActivityChart,
    ({ apiParam }) => apiParam,
  ),
};
