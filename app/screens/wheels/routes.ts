import { idOfItem, lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { ReadingEntry } from './ReadingEntry';
import { SelectTrailerScreen } from './SelectTrailerScreen';
import { TorqueReport } from './TorqueReport';
import { TorqueReportDetail } from './TorqueReportDetail';
import { TorqueTrailerWheelPlanDetail } from './TorqueTrailerWheelPlanDetail';
import { TorqueVehicleTyreReading } from './TorqueVehicleTyreReading';
import { TrailerWheelPlanDetail } from './TrailerWheelPlanDetail';
import { TyreReadingScreen } from './TyreReadingScreen';
import { TyreReportDetail } from './TyreReportDetail';
import { TyreReportList } from './TyreReportList';

export const wheelsRoutes: Routes = {
  [screens.tyre.selectVehicleSelectionScreen]: lazyScreen(() => [ReadingEntry, { of: 'tyre' }]),
  [screens.torque.selectVehicleSelectionScreen]: lazyScreen(() => [ReadingEntry, { of: 'torque' }]),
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
  [screens.tyreReports.vehicleTyreReportListing]: lazyScreen(() => [TyreReportList, { kind: 'vehicle' }]),
  [screens.tyreReports.trailerTyreReportListing]: lazyScreen(() => [TyreReportList, { kind: 'trailer' }]),
  [screens.tyreReports.vehicleTyreReportDetail]: recordScreen(() => [TyreReportDetail, { kind: 'vehicle' }]),
  [screens.tyreReports.trailerTyreReportDetail]: recordScreen(() => [TyreReportDetail, { kind: 'trailer' }]),
};
