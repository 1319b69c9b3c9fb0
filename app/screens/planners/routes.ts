import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DriverPlannerView, TrailerPlannerView, VehiclePlanner } from './Planner';
import { PlannerDocumentViewer } from './PlannerDocumentViewer';
import { TachoReportsWebView } from './TachoReportsWebView';
import { TripHistoryVehicles } from './TripHistoryVehicles';
import { VehicleTripHistoryDetail } from './VehicleTripHistoryDetail';

export const plannersRoutes: Routes = {
  [screens.vehiclePlanner]: lazyScreen(() => VehiclePlanner),
  [screens.trailerPlanner]: lazyScreen(() => TrailerPlannerView),
  [screens.driverPlanner]: lazyScreen(() => DriverPlannerView),
  [screens.plannerDocViewer]: recordScreen(
    () => PlannerDocumentViewer,
    params => params.url,
  ),
  [screens.tachoReportsWebView]: lazyScreen(() => TachoReportsWebView),
  [screens.tripHistoryVehicles]: lazyScreen(() => TripHistoryVehicles),
  [screens.vehicleTripHistoryDetail]: recordScreen(
    () => VehicleTripHistoryDetail,
    params => params.vehicleId,
  ),
};
