import { lazyScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { AdBlueAndFuelLevelScreen } from './AdBlueAndFuelLevelScreen';
import { InstantDDRScreen } from './InstantDDRScreen';
import { OdoMeterReadingFormScreen } from './OdoMeterReadingFormScreen';
import { ReportFormScreen } from './ReportFormScreen';
import { SelectVehicleFormScreen } from './SelectVehicleFormScreen';
import { VehicleChecksV2 } from './VehicleChecksV2';

export const checksRoutes: Routes = {
  [screens.main.driverChecks.selectShift]: lazyScreen(() => SelectVehicleFormScreen),
  [screens.main.driverChecks.odoMeterReadingForm]: lazyScreen(() => OdoMeterReadingFormScreen),
  [screens.main.driverChecks.adBlueFuelLevel]: lazyScreen(() => AdBlueAndFuelLevelScreen),
  [screens.main.driverChecks.reportForm]: lazyScreen(() => ReportFormScreen),
  [screens.main.driverChecks.reportFormV2]: lazyScreen(() => VehicleChecksV2),
  [screens.instantDDR]: lazyScreen(() => InstantDDRScreen),
};
