import { lazyScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { AdblueMeasureScreen } from './AdblueMeasureScreen';
import { FuelMeasureScreen } from './FuelMeasureScreen';

export const fuelRoutes: Routes = {
  [screens.fuelMeasureScreen]: lazyScreen(() => FuelMeasureScreen),
  [screens.adblueMeasureScreen]: lazyScreen(() => AdblueMeasureScreen),
};
