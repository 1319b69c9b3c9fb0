import { screens, type PlainRoute } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import type { YesNo } from '@/records/checks';
import type { Id } from '@/records/common';
import type { DefectReport, DefectReportDetail, ReportDetails } from '@/records/reports';
import type { RootState } from '@/store/store';

import type { ReportFamily } from './reportFamilies';

type ReviewFamily = {
  /** Loads the report, and puts its lines into the store. */
  load: (reportId: Id) => Promise<{ report: DefectReport; details: DefectReportDetail[] }>;
  storedDetails: (state: RootState) => ReportDetails[];
  closeDefect: (lineId: Id, comment: string, photo: string) => Promise<unknown>;
  approve: (reportId: Id) => Promise<unknown>;
  openListRoute: PlainRoute;
  isNotOkay: (action?: YesNo) => boolean;
  /** The lines that have to be closed. */
  defectsAmong: (lines: DefectReportDetail[]) => DefectReportDetail[];
};

/** How a manager loads, closes and approves checks and instant reports. */
export const reviewFamilies: Record<ReportFamily, ReviewFamily> = {
  check: {
    load: reportServices.getSingleSignatoryReports,
    storedDetails: state => state.reports.signatoryReportDetails,
    closeDefect: reportServices.closeSingleDriverCheckReport,
    approve: reportServices.approveSignatoryDefectReport,
    openListRoute: screens.signatoryReport.openDefeted,
    isNotOkay: action => action === 'no',
    defectsAmong: lines => lines.filter(({ action }) => action === 'no'),
  },
  instant: {
    load: reportServices.getSingleInstantSignatoryReportDetails,
    storedDetails: state => state.reports.instantSignatoryReportDetails,
    closeDefect: reportServices.closeSingleDriverInstantCheckReport,
    approve: reportServices.approveSignatoryInstantDefectReport,
    openListRoute: screens.instantOpenDefectReports,
    isNotOkay: action => action !== 'n/a',
    defectsAmong: lines => lines,
  },
};
