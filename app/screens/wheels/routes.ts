import { idOfItem, lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { SelectTrailerScreen } from './SelectTrailerScreen';
import { TorqueReport } from './TorqueReport';
import { TorqueReportDetail } from './TorqueReportDetail';
import { TorqueTrailerWheelPlanDetail } from './TorqueTrailerWheelPlanDetail';
import { TorqueVehicleSelectionScreen } from './TorqueVehicleSelectionScreen';
import { TorqueVehicleTyreReading } from './TorqueVehicleTyreReading';
import { TrailerTyreReportDetailScreen } from './TrailerTyreReportDetailScreen';
import { TrailerTyreReportListingScreen } from './TrailerTyreReportListingScreen';
import { TrailerWheelPlanDetail } from './TrailerWheelPlanDetail';
import { TyreReadingScreen } from './TyreReadingScreen';
import { TyreVehicleSelectionScreen } from './TyreVehicleSelectionScreen';
import { VehicleTyreReportDetailScreen } from './VehicleTyreReportDetailScreen';
import { VehicleTyreReportListingScreen } from './VehicleTyreReportListingScreen';

export const wheelsRoutes: Routes = {
  [screens.tyre.selectVehicleSelectionScreen]: lazyScreen(() => TyreVehicleSelectionScreen),
  [screens.torque.selectVehicleSelectionScreen]: lazyScreen(() => TorqueVehicleSelectionScreen),
  [screens.selectTrailerScreen]: lazyScreen(() => SelectTrailerScreen),
  [screens.tyre.tyreReadingScreen]: recordScreen(() => TyreReadingScreen, idOfItem),
  [screens.tyre.trailerwheelplanDetaiil]: recordScreen(
    () => TrailerWheelPlanDetail,
    ({ registration_number, wheel_plan_id }) => `${registration_number}:${wheel_plan_id}`,
  ),
  [screens.torque.vehicleTyreReadingScreen]: recordScreen(
    () => TorqueVehicleTyreReading,
    params => [idOfItem(params), params.parent_id].join(),
  ),
  [screens.torque.trailerwheelplanDetaiil]: recordScreen(
    () => TorqueTrailerWheelPlanDetail,
    params => [params.registration_number, params.wheel_plan_id, params.parent_id].join(),
  ),
  [screens.main.torqueReport]: recordScreen(
    () => TorqueReport,
    params => params.type,
  ),
  [screens.main.torquereportDetail]: recordScreen(
    () => TorqueReportDetail,
    params => params.torque_id,
  ),
  [screens.tyreReports.vehicleTyreReportListing]: lazyScreen(() => VehicleTyreReportListingScreen),
  [screens.tyreReports.trailerTyreReportListing]: lazyScreen(() => TrailerTyreReportListingScreen),
  [screens.tyreReports.vehicleTyreReportDetail]: recordScreen(() => VehicleTyreReportDetailScreen),
  [screens.tyreReports.trailerTyreReportDetail]: recordScreen(() => TrailerTyreReportDetailScreen),
};
