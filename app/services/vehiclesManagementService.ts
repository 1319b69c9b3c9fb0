import { urlConstants } from '@/constants/urlConstants';
import type { FormParts } from '@/utils/formParts';
import type { Id } from '@/records/common';
import type { VehicleRecord, VehicleWithMapData } from '@/records/vehicle';
import { isVehicleChosen } from '@/store/selectors';
import {
  setLastOdoMeterReading,
  setVehiclesData,
  setVehiclesWithMapData,
} from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import {
  call,
  callForResponse,
  filled,
  isAcceptedRecord,
  pathTo,
  type ApiEnvelope,
  type DataOf,
  type PageOf,
} from './api';

type VehicleList = {
  vehicles: PageOf<VehicleRecord>;
  active_vehicles_count: number;
  inactive_vehicles_count: number;
  total_vehicles_count: number;
};

/** The answer of a save: the text to show, and the vehicle as it is now. */
export type VehicleAnswer = ApiEnvelope & { data?: { msg?: string; vehicle?: VehicleRecord } };

/** A vehicle as the edit form hands it in. `reasonText` says why the status was changed. */
type VehicleChanges = {
  id: Id;
  status: string;
  wheel_plan_id: Id;
  registration_number?: string;
  make?: string;
  model?: string;
  year_of_registration?: string;
  color?: string;
  next_tax?: string;
  last_mot?: string;
  next_mot?: string;
  reasonText?: string;
};

type ReadingOptions = { keep?: (body: DataOf<number>) => void; timeout?: number };

const readOdometer = async (vehicle_id: Id, options?: ReadingOptions) => {
  const response = await callForResponse<DataOf<number>>({
    path: urlConstants.vehicleLastOdoReading,
    query: { id: vehicle_id },
    accept: 'body',
    check: body => parseFloat(String(body.data)) >= 0,
    ...options,
  });
  return response.data.data;
};

/** The manager's fleet. */
export const vehiclesManagementService = {
  /** The vehicles of the live map with their last positions. */
  getSignatoryVehiclesSmallData: (page = 1) =>
    call<DataOf<{ vehicles: VehicleWithMapData[] | null }>, VehicleWithMapData[]>({
      path: urlConstants.vehiclesV2,
      query: { page, optimize: true },
      accept: 'body',
      // May be null for a company without vehicles.
      pick: body => body.data.vehicles ?? [],
      keep: ({ data: { vehicles } }) => {
        if (vehicles?.length) store.dispatch(setVehiclesWithMapData(vehicles));
      },
    }),

  /** What is wrong with a vehicle of the live map. */
  getVehicleIssues: (vehicle_id: Id) =>
    call<{ issues?: string[] | Record<string, string> | null }, string[]>({
      path: urlConstants.vehicleissues,
      query: { vehicle_id },
      accept: 'answer',
      // May be an object with numbers for names instead of a list.
      pick: body => Object.values(body.issues ?? {}),
    }),

  addSignatoryVehicle: (
    registration_number: string,
    make: string,
    model: string,
    year_of_registration: string,
    color: string,
    status: string,
    wheel_plan_id: Id,
    next_tax?: string,
    last_mot?: string,
    next_mot?: string,
    client_id?: Id,
  ) =>
    call<VehicleAnswer>({
      path: urlConstants.v3Vehicles,
      body: {
        registration_number,
        make,
        model,
        year_of_registration,
        color,
        status,
        wheel_plan_id,
        ...filled({ client_id, last_mot, next_tax, next_mot }),
      },
      accept: 'http',
      check: isAcceptedRecord,
    }),

  updateSignatoryVehicle: ({ id, status, wheel_plan_id, ...changes }: VehicleChanges) =>
    call<VehicleAnswer>({
      method: 'put',
      path: pathTo(urlConstants.vehicles, id),
      body: { status, wheel_plan_id, ...filled(changes) },
      accept: 'http',
      check: isAcceptedRecord,
      busy: true,
    }),

  /** The last odometer reading. It is kept for the check that is about to begin. */
  getVehicleLastOdometerReading: (vehicle_id: Id) =>
    readOdometer(vehicle_id, {
      keep({ data }) {
        if (isVehicleChosen(store.getState(), vehicle_id)) store.dispatch(setLastOdoMeterReading(data));
      },
    }),
  getLastOdometerReading: (vehicle_id: Id, timeout?: number) => readOdometer(vehicle_id, { timeout }),

  getSignatoryVehicles: (page = 1, client_id?: Id, status?: string) =>
    call<DataOf<VehicleList>, PageOf<VehicleRecord>>({
      path: urlConstants.vehicles,
      page,
      filters: { client_id, status },
      accept: 'body',
      pick: body => body.data.vehicles,
    }),

  getAllVehiclesActiveInActive: (page = 1) =>
    call<DataOf<VehicleList>, VehicleList>({
      path: urlConstants.vehicles,
      query: { page },
      accept: 'body',
      pick: body => body.data,
      keep: ({ data }) => {
        if (data.vehicles.current_page === 1) store.dispatch(setVehiclesData(data.vehicles.data));
      },
      busy: true,
    }),

  /** The vehicle's positions on the day of `when`, an ISO date-time. */
  getSignatoryVehicleMapByDate: (vehicle_id: Id, when = new Date().toISOString()) =>
    call<DataOf<{ history: unknown[] }>, unknown[]>({
      path: pathTo(urlConstants.vehiclesV2MapHistory, vehicle_id),
      query: { date: when.split('T')[0] },
      accept: 'body',
      pick: body => body.data.history,
      busy: true,
    }),

  addNewVehicle: (form: FormParts) => call({ path: urlConstants.v3Vehicles, body: form, accept: 'body' }),
};
