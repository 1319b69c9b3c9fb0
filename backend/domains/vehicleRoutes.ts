import { readDate, writeDate } from '@/utils/dates';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { demoCompanyId } from './companies';
import { companyOfDriver } from './drivers';
import { fleetOf, livePosition, vehicleIssues } from './liveFleet';
import { daysUntil } from './papers';
import { byRegistration, plain } from './registrations';
import { vehicleRecord, visibleVehicles, type Vehicle } from './vehicles';
import { wheelPlan } from './wheelPlans';

type VehicleForm = Partial<
  Record<
    | 'registration_number'
    | 'make'
    | 'model'
    | 'year_of_registration'
    | 'color'
    | 'status'
    | 'reasonText'
    | 'next_tax'
    | 'next_mot',
    string
  >
> & { wheel_plan_id?: number | string; client_id?: number | string };

const formFields = { make: 'make', model: 'model', color: 'colour', year_of_registration: 'year' } as const;

/** Days from today until "05-Mar-2025". */
const daysTo = (world: World, text: string | undefined) => {
  const date = readDate(text, 'dd-MMM-yyyy');
  return date && daysUntil(world, writeDate(date, 'yyyy-MM-dd'));
};

function applyForm(world: World, vehicle: Vehicle, form: VehicleForm) {
  const { mot, tax } = vehicle.dueIn;
  vehicle.dueIn = {
    ...vehicle.dueIn,
    mot: daysTo(world, form.next_mot) ?? mot,
    tax: daysTo(world, form.next_tax) ?? tax,
  };
  for (const [sent, held] of Object.entries(formFields)) {
    const value = form[sent as keyof typeof formFields];
    if (value) vehicle[held] = value;
  }
  if (form.registration_number) vehicle.registration = form.registration_number.toUpperCase();
  if (form.status) vehicle.status = form.status === 'active' ? 'active' : 'disabled';
  if (form.wheel_plan_id) vehicle.planId = Number(form.wheel_plan_id);
}

export const vehicleRoutes: Routes = {
  'GET /v3/vehicles': ({ world, account, query }) => {
    const all = visibleVehicles(world, account, query.client_id);
    const active = all.filter(({ status }) => status === 'active');
    const record = (vehicle: Vehicle) => vehicleRecord(world, vehicle);
    if (query.is_paginate === '0') return { data: active.map(record) };
    const wanted = plain(query.vehicle_number);
    const listed =
      query.status === 'disabled'
        ? all.filter(vehicle => !active.includes(vehicle))
        : query.status === 'active' || query.is_wheel_plan
          ? active
          : all;
    return {
      ...paged(
        listed.filter(({ registration }) => plain(registration).includes(wanted)),
        query.page,
        record,
        20,
      ),
      active_count: active.length,
      inactive_count: all.length - active.length,
    };
  },

  'GET /v3/vehicles/:id': ({ world, account, params }) =>
    vehicleRecord(world, byId(visibleVehicles(world, account), params.id, 'Vehicle')),

  'POST /v3/vehicles': ({ world, account, body }: Call<VehicleForm>) => {
    const registration = body.registration_number?.trim().toUpperCase();
    refuseFields({
      registration_number: !registration
        ? 'The registration number field is required.'
        : byRegistration(world, registration) && 'The registration number has already been taken.',
      wheel_plan_id: !wheelPlan(body.wheel_plan_id) && 'The wheel plan field is required.',
    });
    const vehicle: Vehicle = {
      ...world.vehicles[0],
      id: nextId(world.vehicles),
      companyId: Number(account.company_id ?? body.client_id ?? demoCompanyId),
      odometer: 0,
      driverId: undefined,
      device: undefined,
      road: undefined,
      dueIn: { inspection: 42, mot: 365, service: 180, tax: 365, brakes: 84 },
    };
    applyForm(world, vehicle, body);
    world.vehicles.push(vehicle);
    return ok({ msg: 'Vehicle added successfully', vehicle: vehicleRecord(world, vehicle) });
  },

  'PUT /vehicles/:id': ({ world, account, params, body }: Call<VehicleForm>) => {
    const vehicle = byId(visibleVehicles(world, account), params.id, 'Vehicle');
    applyForm(world, vehicle, body);
    return ok({ msg: 'Vehicle updated successfully', vehicle: vehicleRecord(world, vehicle) });
  },

  'POST /v3/checkvehicles': ({ world, account, body }: Call<{ registration_number: string }>) => {
    const vehicle = byRegistration(world, body.registration_number);
    const isOwn = vehicle && (!account.company_id || vehicle.companyId === account.company_id);
    return ok({
      is_vehicle_exists: vehicle ? 1 : 0,
      own_company: isOwn ? 1 : 0,
      vehicle: isOwn ? vehicleRecord(world, vehicle) : null,
    });
  },

  'GET /vehicles': ({ world, account, query }) => {
    const all = visibleVehicles(world, account, query.client_id);
    const active = all.filter(({ status }) => status === 'active').length;
    return ok({
      vehicles: paged(
        all.filter(({ status }) => !query.status || status === query.status),
        query.page,
        vehicle => vehicleRecord(world, vehicle),
      ),
      active_vehicles_count: active,
      inactive_vehicles_count: all.length - active,
      total_vehicles_count: all.length,
    });
  },

  'GET /v2/vehicles': ({ world, account }) => ok({ vehicles: fleetOf(world, account) }),

  'GET /v2/vehicles/show/:id': ({ world, account, params }) => {
    const vehicle = byId(visibleVehicles(world, account), params.id, 'Vehicle');
    const type = vehicle.kind === 'van' ? 'Van' : 'Heavy goods vehicle';
    return ok({ vehicle: { ...vehicleRecord(world, vehicle), type, vin: vehicle.vin } });
  },

  'GET /v2/vehicle/locations/:id': ({ world, account, params }) =>
    ok({ history: [livePosition(world, byId(visibleVehicles(world, account), params.id, 'Vehicle'))] }),

  'GET /v2/last_odometer': ({ world, account, query }) =>
    ok(byId(visibleVehicles(world, account), query.id, 'Vehicle').odometer),

  'GET /vehicle-issues': ({ world, account, query }) => ({
    status: 200,
    issues: vehicleIssues(world, byId(visibleVehicles(world, account), query.vehicle_id, 'Vehicle')),
  }),

  'GET /driver/assigned/vehicles': ({ world, account, query }) =>
    ok({
      // Only the vehicles of the driver's company, though an installer can see those of all.
      data: visibleVehicles(world, account, companyOfDriver(world, query.driver_id)).map(vehicle => ({
        id: vehicle.id,
        vehicle_number: vehicle.registration,
        year_of_registration: vehicle.year,
        manufacturer: vehicle.make,
        model: vehicle.model,
        checked: world.assignments.get(Number(query.driver_id))?.includes(vehicle.id) ? '1' : '0',
      })),
    }),

  'POST /driver/assign/vehicles': ({
    world,
    body,
  }: Call<{ driver_id: number; vehicle_ids: (number | string)[] }>) => {
    const company = companyOfDriver(world, body.driver_id);
    const isForeign = body.vehicle_ids.some(id => byId(world.vehicles, id, 'Vehicle').companyId !== company);
    refuseFields({ vehicle_ids: isForeign && 'These vehicles belong to another company.' });
    world.assignments.set(Number(body.driver_id), body.vehicle_ids.map(Number));
    return ok({ msg: 'Vehicles assigned successfully' });
  },
};
