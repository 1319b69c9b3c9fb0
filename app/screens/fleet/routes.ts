import { idOfItem, lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { AllDriversScreenNew } from './AllDriversScreenNew';
import { AllTrailersScreenNew } from './AllTrailersScreenNew';
import { AssignVehicleScreen } from './AssignVehicleScreen';
import { DriverDetailNScreen } from './DriverDetailNScreen';
import { EditDriverNewScreen } from './EditDriverNewScreen';
import { EditTrailerNewScreen } from './EditTrailerNewScreen';
import { EditVehicleNewScreen } from './EditVehicleNewScreen';
import { TrailerDetailNew } from './TrailerDetailNew';
import { VehicleDetailNew } from './VehicleDetailNew';
import { VehiclesListScreenNew } from './VehiclesListScreenNew';
import { WhoWasTheDriverScreen } from './WhoWasTheDriverScreen';

export const fleetRoutes: Routes = {
  [screens.drivers.allDriversNew]: lazyScreen(() => AllDriversScreenNew),
  [screens.drivers.driverDetailNewScreen]: recordScreen(() => DriverDetailNScreen, idOfItem),
  [screens.drivers.driverEditNewScreen]: recordScreen(() => EditDriverNewScreen),
  [screens.drivers.assignVehicle]: recordScreen(
    () => AssignVehicleScreen,
    params => params.driverId,
  ),
  [screens.trailersListingNew]: lazyScreen(() => AllTrailersScreenNew),
  [screens.trailerDetailNew]: recordScreen(() => TrailerDetailNew, idOfItem),
  [screens.editTrailerNewScreen]: recordScreen(() => EditTrailerNewScreen),
  [screens.vehiclesListingNew]: lazyScreen(() => VehiclesListScreenNew),
  [screens.vehicleDetailNew]: recordScreen(() => VehicleDetailNew, idOfItem),
  [screens.editVehicleNew]: recordScreen(() => EditVehicleNewScreen),
  [screens.whoWasTheDriver]: lazyScreen(() => WhoWasTheDriverScreen),
};
