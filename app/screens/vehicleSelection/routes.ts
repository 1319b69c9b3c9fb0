import { lazyScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { GetUserVehicles } from './GetUserVehicles';

export const vehicleSelectionRoutes: Routes = {
  [screens.getUserVehicles]: lazyScreen(() => GetUserVehicles),
};
