import { idOfItem, lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DriverReportDetail } from './DriverReportDetail';
import { DriverReportList } from './DriverReportList';
import { ReportReview } from './ReportReview';
import { SignatoryReportList } from './SignatoryReportList';

export const defectReportsRoutes: Routes = {
  [screens.signatoryReport.notDefected]: lazyScreen(() => [SignatoryReportList, { name: 'notDefected' }]),
  [screens.signatoryReport.openDefeted]: lazyScreen(() => [SignatoryReportList, { name: 'open' }]),
  [screens.signatoryReport.closeDefected]: lazyScreen(() => [SignatoryReportList, { name: 'closed' }]),
  [screens.instantOpenDefectReports]: lazyScreen(() => [SignatoryReportList, { name: 'openInstant' }]),
  [screens.instantClosedDefectReports]: lazyScreen(() => [SignatoryReportList, { name: 'closedInstant' }]),
  [screens.main.vehicleDefectsReports]: lazyScreen(() => [DriverReportList, { name: 'checks' }]),
  [screens.instantDefectReports]: lazyScreen(() => [DriverReportList, { name: 'instant' }]),
  [screens.main.vehicleDefectReportDetail]: recordScreen(() => [DriverReportDetail, { family: 'check' }]),
  [screens.instantDefectDetails]: recordScreen(() => [DriverReportDetail, { family: 'instant' }]),
  [screens.signatoryReport.reportDetail]: recordScreen(() => [ReportReview, { family: 'check' }], idOfItem),
  [screens.instantSignatoryReportDetails]: recordScreen(
    () => [ReportReview, { family: 'instant' }],
    idOfItem,
  ),
};
