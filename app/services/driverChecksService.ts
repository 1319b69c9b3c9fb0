import { pellundDeviceUrlConstants, urlConstants } from '@/constants/urlConstants';
import type { CheckForm, CheckQuestion } from '@/records/checks';
import type { Id } from '@/records/common';
import type { VehicleEnquiryRecord } from '@/records/government';
import type { ReportFilters } from '@/records/reportFilters';
import type { PellundAnswer, TelematicsVehicle, TrackerDevice } from '@/records/telematics';
import type { VehicleRecord } from '@/records/vehicle';
import type { LastWheelValues } from '@/records/wheels';
import { isVehicleChosen } from '@/store/selectors';
import { setReportFormsData, setVehiclesData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { call, longestWait, pathTo, type ApiEnvelope, type DataOf, type PageOf } from './api';
import { queuedSave } from './offline/submit';
import { callPellund } from './callPellund';

/** Which tyre of a wheel position is meant. */
export type TyrePlace = 'single' | 'inner' | 'outer';

export type WhoWasTheDriverRow = { full_name?: string; vehicle_number?: string; created_at?: string };

/** A tracker as the forms hand it in. `vendor` is the number of its maker. */
type DeviceData = {
  status?: string;
  company_name?: string;
  iccid?: string;
  IMEI?: string;
  is_admin?: boolean;
  device_no?: string;
  model?: string;
  vendor?: Id;
  gen?: Id;
  vehicle_id?: Id;
  device_id?: Id;
};

type SaveAnswer<Data = unknown> = DataOf<(Data & { errors?: unknown }) | undefined>;

/** Screens may hand in "Invalid date", which isn't sent. */
const unlessInvalid = (date?: string | null) => (date?.includes('Invalid') ? undefined : date);

const trackerFields = ({ company_name, iccid, IMEI, is_admin, device_no, model, gen }: DeviceData) => ({
  company_name,
  iccid,
  IMEI,
  is_admin,
  device_no: device_no || '-',
  model: model || '-',
  gen,
});

/** What drivers' checks need of the back end, and the trackers of vehicles. */
export const driverChecksService = {
  saveInstantDDRReport: queuedSave({
    url: urlConstants.instantDDRReportSave,
    formName: 'Instant Defect Report',
    needsPosition: true,
    headers: { headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data', cache: true } },
  }),

  getVehicleCheckForms: (vehicle_id: Id) =>
    call<{ data?: { forms?: CheckForm[] } }>({
      path: urlConstants.vehicleCheckListForm,
      query: { vehicle_id },
      accept: 'answer',
      keep: ({ data }) => {
        if (data?.forms && isVehicleChosen(store.getState(), vehicle_id))
          store.dispatch(setReportFormsData(data.forms));
      },
      probe: true,
    }),

  getAllFormQuestions: () =>
    call<ApiEnvelope & { questions?: CheckQuestion[] }>({
      path: urlConstants.getAllFormQuestion,
      accept: 'body',
      probe: true,
    }),

  saveVehicleFuelReport: (body: Record<string, unknown>) =>
    call<SaveAnswer>({
      path: urlConstants.saveFuelReport,
      body,
      accept: 'body',
      busy: true,
    }),

  getSingleVehicleDetailsByVehicleNo: (vehicle_no: string, timeout?: number) =>
    call<DataOf<VehicleEnquiryRecord> & { mot_date?: string }>({
      path: urlConstants.vehicleDetails,
      body: { vehicle_no },
      accept: 'body',
      busy: true,
      timeout,
    }),

  getSingleVehicleDetailsV2: (vehicle_id: Id) =>
    call<SaveAnswer<{ vehicle?: VehicleRecord & { type?: string; vin?: string } }>>({
      path: pathTo(urlConstants.vehicleDetailsV2, vehicle_id),
      accept: 'body',
    }),

  /**
   * The last saved values of one wheel. `wheel_id` is the id of its position in the wheel plan. `status` isn't 200 if
   * there are none.
   */
  getVehicleLastPlan: (vehicle_id: Id | undefined, wheel_id: Id, type: TyrePlace) =>
    call<LastWheelValues>({
      path: urlConstants.vehicleLastPlan,
      body: { vehicle_id, wheel_id, type },
      accept: 'any',
      probe: true,
    }),

  getWhoWasTheDriver: (page = 1, filters: ReportFilters = {}) =>
    call<DataOf<PageOf<WhoWasTheDriverRow>>, PageOf<WhoWasTheDriverRow>>({
      path: urlConstants.whoWasTheDriver,
      page,
      filters: {
        start_date: unlessInvalid(filters.start_date),
        end_date: unlessInvalid(filters.end_date),
        vehicle_id: filters.vehicle_id,
      },
      accept: 'body',
      pick: body => body.data,
      probe: true,
    }),

  getVehicles: (page = 1) =>
    call<DataOf<{ vehicles: PageOf<VehicleRecord> }>, PageOf<VehicleRecord>>({
      path: urlConstants.vehicles,
      query: { page },
      accept: 'body',
      pick: body => body.data.vehicles,
      keep: ({ data: { vehicles } }) => {
        if (vehicles.current_page === 1) store.dispatch(setVehiclesData(vehicles.data));
      },
      busy: true,
    }),

  getVehicleTachoData: (vehicle_id: Id) =>
    call({ path: urlConstants.vehiclesTachoData, body: { vehicle_id }, accept: 'answer', probe: true }),

  getVehicleThreadDepth: (vehicle_id: Id, wheel_id: Id, type: TyrePlace) =>
    call({
      path: urlConstants.vehicleThreadDepth,
      body: { vehicle_id, wheel_id, type },
      accept: 'answer',
      probe: true,
    }),

  getVehiclesForConnectedDevice: (company_name: string) =>
    callPellund<PellundAnswer<TelematicsVehicle[]>>({
      path: '/vehicle/list',
      query: { company_name },
      accept: 'http',
    }),

  getVehcileConnectedDevice: (registration_number: string, company_name: string) =>
    callPellund<PellundAnswer<TrackerDevice>>({
      path: '/device/show',
      body: { registration_number, company_name },
      accept: 'served',
    }),

  saveVehicleDeviceData: (device: DeviceData) =>
    callPellund<PellundAnswer<TrackerDevice>>({
      path: '/device/save',
      body: {
        ...trackerFields(device),
        status: 'Active',
        vehicle_id: device.vehicle_id,
        vendor: device.vendor || '-',
      },
      timeout: longestWait,
    }),

  updateVehicleDeviceData: (device: DeviceData) =>
    callPellund<PellundAnswer<TrackerDevice>>({
      path: pellundDeviceUrlConstants.trackerDeviceUpdate,
      body: {
        ...trackerFields(device),
        status: device.status,
        device_id: device.device_id,
        vendor: device.vendor,
      },
      timeout: longestWait,
    }),
};
