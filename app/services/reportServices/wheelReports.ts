import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type { ReportFilters } from '@/records/reportFilters';
import type { TorqueReportRecord } from '@/records/reports';
import type { WheelPlan } from '@/records/wheels';
import { setTrailerWheelPlan, setVehicleWheelPlan } from '@/store/slices/reportsSlice';
import { store } from '@/store/store';
import type { TyreReportSummary, TyreReport } from '@/records/tyreReport';

import { call, pathTo, type DataOf, type PageOf } from '../api';

type TyreReportPage = PageOf<TyreReportSummary>;
type VehicleTyreList = { data?: { list?: TyreReportPage; data?: { list?: TyreReportPage } } };

/** Versions of the back end differ in where the page is. */
const vehicleTyrePage = ({ data }: VehicleTyreList) => data?.list ?? data?.data?.list;

const tyreReport = (path: string, busy?: boolean) => (reportId: Id) =>
  call<{ data?: TyreReport }, TyreReport | undefined>({
    path: pathTo(path, reportId),
    accept: 'answer',
    pick: body => body.data,
    busy,
  });

const wheelPlans = (type: string, setPlans: typeof setVehicleWheelPlan | typeof setTrailerWheelPlan) => () =>
  call<DataOf<{ wheel_plans: WheelPlan[] }>, { wheel_plans: WheelPlan[] }>({
    path: urlConstants.wheelPlans,
    query: { type },
    accept: 'body',
    pick: body => body.data,
    keep: body => store.dispatch(setPlans(body.data.wheel_plans ?? [])),
    busy: true,
  });

/** Wheel plans, and the tyre and torque reports saved for them. */
export const wheelReports = {
  getVehicleTyreReports: (page = 1, filters: ReportFilters = {}) =>
    call<VehicleTyreList, TyreReportPage>({
      path: urlConstants.vehicleTyreReportsListing,
      page,
      filters: {
        start_date: filters.start_date,
        end_date: filters.end_date,
        vehicle_id: filters.vehicle_id,
        driver_id: filters.driver_id,
      },
      accept: 'answer',
      check: body => Boolean(vehicleTyrePage(body)),
      pick: body => vehicleTyrePage(body) as TyreReportPage,
    }),

  getTrailerTyreReports: (page = 1, filters: ReportFilters = {}) =>
    call<Partial<TyreReportPage>>({
      path: urlConstants.trailerTyreReportsListing,
      page,
      filters: {
        start_date: filters.start_date,
        end_date: filters.end_date,
        trailer_id: filters.trailer_id,
        driver_id: filters.driver_id,
      },
      accept: 'answer',
    }),

  getVehicleTyreReportById: tyreReport(urlConstants.vehicleTyreReportDetail),
  getTrailerTyreReportById: tyreReport(urlConstants.trailerTyreReportDetail, true),

  getVehicleWheelPlan: wheelPlans('vehicle', setVehicleWheelPlan),
  getTrailerWheelPlan: wheelPlans('trailer', setTrailerWheelPlan),

  /** `type` is "vehicle" or "trailer". */
  getAllTorqueReports: (
    page = 1,
    from?: string | null,
    to?: string | null,
    type?: string,
    filters: ReportFilters = {},
  ) =>
    call<DataOf<{ reports: PageOf<TorqueReportRecord> }>, PageOf<TorqueReportRecord>>({
      path: urlConstants.getAllTorqueReports,
      page,
      filters: {
        from,
        to,
        type,
        vehicle_id: filters.vehicle_id,
        trailer_no: filters.trailer_no,
        driver_id: filters.driver_id,
      },
      accept: 'body',
      pick: body => body.data.reports,
    }),

  getSingleTorqueReport: (torque_id: Id) =>
    call<DataOf<{ report: TorqueReportRecord }>, TorqueReportRecord>({
      path: urlConstants.getSingleTorqueReport,
      query: { torque_id },
      accept: 'body',
      pick: body => body.data.report,
      busy: true,
    }),
};
