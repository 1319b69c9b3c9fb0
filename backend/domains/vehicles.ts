import type { VehicleRecord, VehicleWithMapData } from '@/store/records/vehicle';

import { byId, nextId, notFound, ok, paged, refuseFields } from '../core/answers';
import { dayAt, write, type Clock } from '../core/clock';
import { createRandom } from '../core/random';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import type { Account } from './accounts';
import { fleet, type FleetRow } from './fleet';
import { companyRecord, demoCompanyId } from './companies';
import { openDefects } from './reports';
import { placeOnRoad, type Road } from './roads';
import { wheelPlan } from './wheelPlans';
import { tyresReadSince } from './wheels';

export type Vehicle = {
  id: number;
  registration: string;
  make: string;
  model: string;
  colour: string;
  year: string;
  kind: 'lorry' | 'van';
  planId: number;
  companyId: number;
  status: 'active' | 'disabled';
  odometer: number;
  vin: string;
  /** Days until each is due. */
  dueIn: { inspection: number; mot: number; service: number; tax: number; brakes: number };
  /** Who drives it today. */
  driverId?: number;
  /** The tracker's number, where one is fitted. */
  device?: number;
  road?: Road;
  parkedAt: [number, number];
};

const yards: [number, number][] = [
  [53.7744, -1.5046],
  [53.9592, -1.0402],
  [53.7836, -1.0655],
];

export function seedVehicles(): Vehicle[] {
  const random = createRandom(7);
  return fleet.map(([registration, make, model, colour, planId, driverId, road]: FleetRow, i) => {
    const isVan = planId === 5 || planId === 6;
    const [latitude, longitude] = yards[i % yards.length];
    const year = Number(registration.slice(2, 4));
    return {
      id: i + 1,
      registration,
      make,
      model,
      colour,
      year: String(2000 + (year > 50 ? year - 50 : year)),
      kind: isVan ? 'van' : 'lorry',
      planId,
      companyId: i < 44 ? demoCompanyId : 8 + (i % 3),
      status: i === 12 || i === 40 ? 'disabled' : 'active',
      odometer: i === 0 ? 120500 : random.int(18000, isVan ? 140000 : 690000),
      vin: `${isVan ? 'WF0' : 'XLR'}${random.int(10 ** 6, 10 ** 7 - 1)}${random.int(10 ** 6, 10 ** 7 - 1)}`,
      dueIn: {
        inspection: i === 4 ? 3 : random.int(6, 42),
        mot: i === 2 ? 9 : i === 7 ? -2 : random.int(30, 350),
        service: random.int(10, 170),
        tax: i === 2 ? 12 : random.int(30, 350),
        brakes: random.int(8, 80),
      },
      driverId,
      device: i % 9 === 8 ? undefined : 4100 + i,
      road,
      parkedAt: [latitude + random.next() * 0.002, longitude + random.next() * 0.003],
    };
  });
}

const plain = (registration: unknown) =>
  String(registration ?? '')
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase();

/** The vehicles that an account may see; only those who serve many companies can pick one. */
export function visibleVehicles(world: World, account: Account, clientId?: unknown): Vehicle[] {
  const company = account.company_id ?? (clientId ? Number(clientId) : undefined);
  return world.vehicles.filter(({ companyId }) => !company || companyId === company);
}

const dateShown = (clock: Clock, days: number) => write(dayAt(clock, days), 'shown');

export function vehicleRecord(world: World, vehicle: Vehicle) {
  const { clock } = world;
  const { dueIn } = vehicle;
  const company = companyRecord(byId(world.companies, vehicle.companyId, 'Company'));
  const plan = wheelPlan(vehicle.planId);
  return {
    id: vehicle.id,
    vehicle_number: vehicle.registration,
    manufacturer: vehicle.make,
    model: vehicle.model,
    year_of_registration: vehicle.year,
    color: vehicle.colour,
    registration_nation: 'GB',
    owner_type: vehicle.id % 4 ? 'Owned' : 'Leased',
    status: vehicle.status,
    editable: true,
    client_id: vehicle.companyId,
    company_name: company.company_name,
    client: company,
    wheel_plan_id: vehicle.planId,
    wheel_plan: plan,
    wheel_plan_info: plan?.wheel_plan_info ?? [],
    wheel_reading: tyresReadSince(world, vehicle, 7),
    last_odometer_reading: vehicle.odometer,
    is_mixer: 'no',
    last_inspection: dateShown(clock, dueIn.inspection - 42),
    next_inspection: dateShown(clock, dueIn.inspection),
    get_week: 6,
    last_mot: dateShown(clock, dueIn.mot - 365),
    next_mot: dateShown(clock, dueIn.mot),
    mot_interval: 12,
    last_service: dateShown(clock, dueIn.service - 180),
    next_service: dateShown(clock, dueIn.service),
    last_tax: dateShown(clock, dueIn.tax - 365),
    next_tax: dateShown(clock, dueIn.tax),
    tax_duration: 12,
    break_test: dateShown(clock, dueIn.brakes - 84),
    next_break_test: dateShown(clock, dueIn.brakes),
    break_test_inteval: 12,
  } satisfies VehicleRecord;
}

/** Where a vehicle is now. Trackers count kilometres an hour. */
export function livePosition(world: World, vehicle: Vehicle) {
  const [latitude, longitude] = vehicle.parkedAt;
  if (!vehicle.road) return { latitude, longitude, speed: 0, odometer: vehicle.odometer };
  const sinceMidnight = world.clock.now().getTime() - dayAt(world.clock, 0, '00:00').getTime();
  const { travelled, ...place } = placeOnRoad(vehicle.road, sinceMidnight / 3600000 + vehicle.id * 0.37);
  return { ...place, odometer: vehicle.odometer + Math.round(travelled) };
}

const working = ['Drive', 'Work', 'Rest'];

function mapRecord(world: World, vehicle: Vehicle): VehicleWithMapData {
  const driver = world.accounts.find(({ id }) => id === vehicle.driverId);
  const { latitude, longitude, speed, odometer } = livePosition(world, vehicle);
  return {
    id: vehicle.id,
    vehicle_number: vehicle.registration,
    device_id: vehicle.device,
    flag: vehicleIssues(world, vehicle).length ? 1 : 0,
    last_location: vehicle.device
      ? {
          latitude,
          longitude,
          speed,
          tacho_speed: speed,
          tacho_odometer_value: odometer,
          ignition: vehicle.road ? 'On' : 'Off',
          tacho_movement: vehicle.road ? 1 : 0,
          tacho_fuel_level: vehicle.kind === 'lorry' ? 30 + ((vehicle.id * 17) % 66) : null,
          tacho_fuel_rate: vehicle.road ? 24.5 : null,
          tacho_instantaneous_fuel_ecomomy: vehicle.road ? 3.4 : null,
          tacho_driver1_name: driver?.name ?? null,
          tacho_driver1_surname: driver?.last_name ?? null,
          tacho_driver1_working_state: driver
            ? vehicle.road
              ? 'Drive'
              : working[1 + (vehicle.id % 2)]
            : null,
          updated_at: write(world.clock.now(), 'stamp'),
        }
      : null,
  };
}

/** The active vehicles of an account as the live map wants them. */
export const fleetOf = (world: World, account: Account) =>
  visibleVehicles(world, account)
    .filter(({ status }) => status === 'active')
    .map(vehicle => mapRecord(world, vehicle));

function vehicleIssues(world: World, vehicle: Vehicle): string[] {
  const { mot, tax, inspection } = vehicle.dueIn;
  const due = (what: string, days: number, soon: number) =>
    days > soon ? [] : [`${what} ${days < 0 ? 'overdue since' : 'due on'} ${dateShown(world.clock, days)}`];
  return [
    ...due('MOT', mot, 14),
    ...due('Tax', tax, 14),
    ...due('PMI', inspection, 3),
    ...openDefects(world, vehicle).map(defect => `Defect: ${defect}`),
  ];
}

/** What the licensing agency knows about a registration. */
function enquiry(vehicle: Vehicle, clock: Clock) {
  const { dueIn } = vehicle;
  return {
    registrationNumber: plain(vehicle.registration),
    make: vehicle.make.toUpperCase(),
    colour: vehicle.colour.toUpperCase(),
    fuelType: 'HEAVY OIL',
    engineCapacity: vehicle.kind === 'van' ? 1995 : 12902,
    co2Emissions: vehicle.kind === 'van' ? 189 : 0,
    revenueWeight: vehicle.kind === 'van' ? 3500 : 44000,
    markedForExport: false,
    typeApproval: vehicle.kind === 'van' ? 'N1' : 'N3',
    wheelplan: vehicle.kind === 'van' ? '2 AXLE RIGID BODY' : '3 AXLE & ARTIC',
    yearOfManufacture: Number(vehicle.year),
    monthOfFirstRegistration: `${vehicle.year}-03`,
    dateOfLastV5CIssued: `${vehicle.year}-04-02`,
    taxStatus: dueIn.tax < 0 ? 'Untaxed' : 'Taxed',
    taxDueDate: write(dayAt(clock, dueIn.tax), 'day'),
    motStatus: dueIn.mot < 0 ? 'Not valid' : 'Valid',
    motExpiryDate: write(dayAt(clock, dueIn.mot), 'day'),
  };
}

const motHistory = (vehicle: Vehicle, clock: Clock) => ({
  registration: plain(vehicle.registration),
  make: vehicle.make.toUpperCase(),
  model: vehicle.model.toUpperCase(),
  registrationDate: `${vehicle.year}.03.14`,
  annualTestExpiryDate: write(dayAt(clock, vehicle.dueIn.mot), 'dotted'),
  annualTests: [0, 1, 2].map(years => ({
    testDate: write(dayAt(clock, vehicle.dueIn.mot - 365 * (years + 1)), 'dotted'),
    expiryDate: write(dayAt(clock, vehicle.dueIn.mot - 365 * years), 'dotted'),
    testResult: 'PASSED',
  })),
});

const byRegistration = (world: World, registration: unknown) =>
  world.vehicles.find(vehicle => plain(vehicle.registration) === plain(registration));

type VehicleForm = Partial<
  Record<
    'registration_number' | 'make' | 'model' | 'year_of_registration' | 'color' | 'status' | 'reasonText',
    string
  >
> & { wheel_plan_id?: number | string; client_id?: number | string };

const formFields = { make: 'make', model: 'model', color: 'colour', year_of_registration: 'year' } as const;

function applyForm(vehicle: Vehicle, form: VehicleForm) {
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
    applyForm(vehicle, body);
    world.vehicles.push(vehicle);
    return ok({ msg: 'Vehicle added successfully', vehicle: vehicleRecord(world, vehicle) });
  },

  'PUT /vehicles/:id': ({ world, account, params, body }: Call<VehicleForm>) => {
    const vehicle = byId(visibleVehicles(world, account), params.id, 'Vehicle');
    applyForm(vehicle, body);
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

  'POST /vehicle-details': ({ world, body }: Call<{ vehicle_no: string }>) => {
    const vehicle = byRegistration(world, body.vehicle_no);
    if (!vehicle) return { status: 404, message: 'Vehicle not found' };
    return {
      ...ok(enquiry(vehicle, world.clock)),
      mot_date: write(dayAt(world.clock, vehicle.dueIn.mot), 'dotted'),
    };
  },

  'GET /vehicle-gov-details': ({ world, query }) => {
    const vehicle = byRegistration(world, query.vehicle_no);
    const history = vehicle ? [motHistory(vehicle, world.clock)] : [];
    if (query.type) return history;
    return ok({ original: vehicle ? { data: enquiry(vehicle, world.clock), datamot: history } : 'error' });
  },

  'GET /driver/assigned/vehicles': ({ world, account, query }) =>
    ok({
      data: visibleVehicles(world, account).map(vehicle => ({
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
    world.assignments.set(Number(body.driver_id), body.vehicle_ids.map(Number));
    return ok({ msg: 'Vehicles assigned successfully' });
  },
};

/** The government's vehicle enquiry, asked directly. */
export function governmentEnquiry(world: World, registration: unknown) {
  const vehicle = byRegistration(world, registration);
  if (!vehicle) throw notFound('Vehicle');
  return enquiry(vehicle, world.clock);
}
