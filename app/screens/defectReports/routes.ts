import { idOfItem, lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { ClosedDefectedScreen } from './ClosedDefectedScreen';
import { ClosedInstantDefectReports } from './ClosedInstantDefectReports';
import { InstantDefectReportDetails } from './InstantDefectReportDetails';
import { InstantSignatoryReportDetail } from './InstantSignatoryReportDetail';
import { NotDefectedScreen } from './NotDefectedScreen';
import { OpenDefectedScreen } from './OpenDefectedScreen';
import { OpenInstantDefectReports } from './OpenInstantDefectReports';
import { SignatoryReportDetail } from './SignatoryReportDetail';
import { VehicleDefectReportDetailScreen } from './VehicleDefectReportDetailScreen';
import { VehicleDefectReportsScreen } from './VehicleDefectReportsScreen';
import { VehicleInstantDefectReportsScreen } from './VehicleInstantDefectReportsScreen';

export const defectReportsRoutes: Routes = {
  [screens.signatoryReport.notDefected]: lazyScreen(() => NotDefectedScreen),
  [screens.signatoryReport.openDefeted]: lazyScreen(() => OpenDefectedScreen),
  [screens.signatoryReport.closeDefected]: lazyScreen(() => ClosedDefectedScreen),
  [screens.instantOpenDefectReports]: lazyScreen(() => OpenInstantDefectReports),
  [screens.instantClosedDefectReports]: lazyScreen(() => ClosedInstantDefectReports),
  [screens.main.vehicleDefectsReports]: lazyScreen(() => VehicleDefectReportsScreen),
  [screens.instantDefectReports]: lazyScreen(() => VehicleInstantDefectReportsScreen),
  [screens.main.vehicleDefectReportDetail]: recordScreen(() => VehicleDefectReportDetailScreen),
  [screens.instantDefectDetails]: recordScreen(() => InstantDefectReportDetails),
  [screens.signatoryReport.reportDetail]: recordScreen(() => SignatoryReportDetail, idOfItem),
  [screens.instantSignatoryReportDetails]: recordScreen(() => InstantSignatoryReportDetail, idOfItem),
};
