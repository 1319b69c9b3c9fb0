import { lazyScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { Fueling, FuelingForm } from './FuelingForm';

export const fuelRoutes: Routes = {
  [screens.fuelMeasureScreen]: lazyScreen(() => [FuelingForm, { type: Fueling.FUEL }]),
  [screens.adblueMeasureScreen]: lazyScreen(() => [FuelingForm, { type: Fueling.ADBLUE }]),
};
