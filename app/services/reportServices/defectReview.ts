import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type { ReportFilters } from '@/records/reportFilters';
import type {
  DefectReport,
  DefectReportDetail,
  DriverReportRow,
  SignatoryReportRow,
} from '@/records/reports';
import { setInstantSignatoryReportDetails, setSignatoryReportDetails } from '@/store/slices/reportsSlice';
import { store } from '@/store/store';

import { call, dateRange, filled, type DataOf, type PageOf } from '../api';

export enum SignatoryReportsTypes {
  Not_Defected = 'not-defected',
  Defected = 'defected',
}

export enum SignatoryReportsStatus {
  Pending = 'pending',
  Closed = 'closed',
}

const { Not_Defected, Defected } = SignatoryReportsTypes;
const { Pending, Closed } = SignatoryReportsStatus;

type ListKind = { type?: SignatoryReportsTypes; status: SignatoryReportsStatus };
type ReviewedReport = { report: DefectReport; details: DefectReportDetail[] };

/** Gives one list of reports. Lists that share a path differ by `kind`. */
const reportList =
  (path: string, kind: ListKind) =>
  (page = 1, filters: ReportFilters = {}) =>
    call<PageOf<SignatoryReportRow>>({
      path,
      query: { page },
      body: {
        ...kind,
        ...filled({
          driver_id: filters.driver_id,
          vehicle_id: filters.vehicle_id,
          name: filters.stage,
          ...dateRange(['start_date', 'end_date'], filters.start_date, filters.end_date),
        }),
      },
      accept: 'http',
    });

const olderReportList =
  (status: SignatoryReportsStatus, type: string) =>
  (page = 1) =>
    call<DataOf<{ reports: PageOf<SignatoryReportRow> }>, PageOf<SignatoryReportRow>>({
      path: urlConstants.signatoryReports,
      query: { status, page, type },
      accept: 'body',
      pick: body => body.data.reports,
      busy: true,
    });

/** `image` is a photo as a data URL. If it couldn't be read, it is a text with "undefined" in it, and isn't sent. */
const closeLine =
  (options: { path: string; busy?: boolean }) =>
  (report_detail_id: Id, comments: string, image?: string | null, close_comment = 'yes') =>
    call({
      ...options,
      body: {
        report_detail_id,
        comments,
        close_comment,
        ...(image && !image.includes('undefined') && { image }),
      },
      accept: 'body',
    });

const approve = (path: string) => (report_id: Id) => call({ path, body: { report_id }, accept: 'body' });

/** How managers review checks and instant defect reports: read them, close each defect, approve the report. */
export const defectReview = {
  getSignatoryNotDefectedReportsV3: reportList(urlConstants.signatoryReportsV3, {
    type: Not_Defected,
    status: Pending,
  }),
  getSignatoryDefectedOpenReportsV3: reportList(urlConstants.signatoryReportsV3, {
    type: Defected,
    status: Pending,
  }),
  getSignatoryDefectedClosedReportsV3: reportList(urlConstants.signatoryReportsV3, {
    type: Defected,
    status: Closed,
  }),
  getInstantSignatoryOpenReportsListing: reportList(urlConstants.instantSignatoryReportListing, {
    status: Pending,
  }),
  getInstantSignatoryClosedReportsListing: reportList(urlConstants.instantSignatoryReportListing, {
    status: Closed,
  }),

  getSingleSignatoryReports: (report_id: Id, all = true) =>
    call<DataOf<ReviewedReport>, ReviewedReport>({
      path: urlConstants.signatoryReportDetailV3,
      query: { report_id, action: all ? 'all' : 'no' },
      accept: 'body',
      pick: body => body.data,
      keep: ({ data }) => store.dispatch(setSignatoryReportDetails({ id: report_id, details: data.details })),
      busy: true,
    }),

  getSingleInstantSignatoryReportDetails: (report_id: Id) =>
    call<DataOf<ReviewedReport>, ReviewedReport>({
      path: urlConstants.instantSignatoryInstantReportDetail,
      query: { report_id },
      accept: 'body',
      pick: body => body.data,
      keep: ({ data }) =>
        store.dispatch(setInstantSignatoryReportDetails({ id: report_id, details: data.details })),
    }),

  closeSingleDriverCheckReport: closeLine({ path: urlConstants.closeDriverCheckReport, busy: true }),
  closeSingleDriverInstantCheckReport: closeLine({ path: urlConstants.closeInstantCheckDefect }),

  approveSignatoryDefectReport: approve(urlConstants.approveDefectSignatoryReport),
  approveSignatoryInstantDefectReport: approve(urlConstants.approveInstantDefectSignatoryReport),

  getVehicleDefectReports: () =>
    call<DataOf<{ reports: DriverReportRow[] }>, DriverReportRow[]>({
      path: urlConstants.vehicleDefectsReports,
      accept: 'body',
      pick: body => body.data.reports,
      busy: true,
    }),

  getSignatoryNotDefectedReports: olderReportList(Pending, 'not_defected'),
  getSignatoryDefectedOpenReports: olderReportList(Pending, 'defected'),
  getSignatoryDefectedClosedReports: olderReportList(Closed, 'defected'),
};
