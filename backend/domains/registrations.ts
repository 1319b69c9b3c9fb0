import { notFound, ok } from '../core/answers';
import { dayAt, write, type Clock } from '../core/clock';
import type { Call, OpenCall, OpenRoutes, Routes } from '../core/routes';
import type { World } from '../world';
import type { Account } from './accounts';
import type { Trailer } from './trailers';
import type { Vehicle } from './vehicles';

/** A registration in capitals without blanks. */
export const plain = (registration: unknown) =>
  String(registration ?? '')
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase();

type Registered = Pick<Vehicle, 'registration' | 'make' | 'model' | 'colour' | 'year'> & {
  kind: Vehicle['kind'] | 'trailer';
  /** In days. Trailers aren't taxed. */
  dueIn: { mot: number; tax?: number };
};

/** Vehicles and trailers that belong to no fleet, so that they can be added. */
const strangers: Registered[] = [
  {
    registration: 'EK23 VRL',
    make: 'Volvo',
    model: 'FH 500',
    colour: 'White',
    year: '2023',
    kind: 'lorry',
    dueIn: { mot: 120, tax: 75 },
  },
  {
    registration: 'BD70 SMR',
    make: 'Ford',
    model: 'Transit Custom',
    colour: 'Silver',
    year: '2020',
    kind: 'van',
    dueIn: { mot: 14, tax: -3 },
  },
  {
    registration: 'C204817',
    make: 'Montracon',
    model: 'Curtainsider 13.6 m',
    colour: 'White',
    year: '2019',
    kind: 'trailer',
    dueIn: { mot: 210 },
  },
  {
    registration: 'C310562',
    make: 'SDC',
    model: 'Flatbed',
    colour: 'Blue',
    year: '2022',
    kind: 'trailer',
    dueIn: { mot: 40 },
  },
];

const ofTrailer = ({ number, ...trailer }: Trailer): Registered => ({
  ...trailer,
  registration: number,
  kind: 'trailer',
});

/** The facts that all vehicles of a kind share. */
const kinds = {
  lorry: {
    fuelType: 'HEAVY OIL',
    engineCapacity: 12902,
    co2Emissions: 0,
    revenueWeight: 44000,
    typeApproval: 'N3',
  },
  van: {
    fuelType: 'HEAVY OIL',
    engineCapacity: 1995,
    co2Emissions: 189,
    revenueWeight: 3500,
    typeApproval: 'N1',
  },
  trailer: { revenueWeight: 39000, typeApproval: 'O4' },
};
const wheelplans = { lorry: '3 AXLE & ARTIC', van: '2 AXLE RIGID BODY', trailer: '3 AXLE TRAILER' };

/** The licensing agency's record of a vehicle. */
function enquiry(vehicle: Registered, clock: Clock) {
  const { mot, tax } = vehicle.dueIn;
  return {
    ...kinds[vehicle.kind],
    registrationNumber: plain(vehicle.registration),
    make: vehicle.make.toUpperCase(),
    colour: vehicle.colour.toUpperCase(),
    markedForExport: false,
    wheelplan: wheelplans[vehicle.kind],
    yearOfManufacture: Number(vehicle.year),
    monthOfFirstRegistration: `${vehicle.year}-03`,
    dateOfLastV5CIssued: `${vehicle.year}-04-02`,
    ...(tax !== undefined && {
      taxStatus: tax < 0 ? 'Untaxed' : 'Taxed',
      taxDueDate: write(dayAt(clock, tax), 'day'),
    }),
    motStatus: mot < 0 ? 'Not valid' : 'Valid',
    motExpiryDate: write(dayAt(clock, mot), 'day'),
  };
}

const motHistory = (vehicle: Registered, clock: Clock) => ({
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

export const byRegistration = (world: World, registration: unknown) =>
  world.vehicles.find(vehicle => plain(vehicle.registration) === plain(registration));

/** Finds any vehicle or trailer by its registration. */
const registered = (world: World, registration: unknown) =>
  [...world.vehicles, ...world.trailers.map(ofTrailer), ...strangers].find(
    held => plain(held.registration) === plain(registration),
  );

/** A look-up as the history lists it. */
export type LookUp = {
  account: string;
  registration_number: string;
  created_at: string;
  mot_date: string;
  mot_data_arr: ReturnType<typeof enquiry>;
};

function remember(world: World, { username }: Account, vehicle: Registered) {
  world.lookUps.unshift({
    account: username,
    registration_number: vehicle.registration,
    created_at: write(world.clock.now(), 'shownTime'),
    mot_date: write(dayAt(world.clock, vehicle.dueIn.mot), 'day'),
    mot_data_arr: enquiry(vehicle, world.clock),
  });
}

export const registrationRoutes: Routes = {
  'POST /vehicle-details': ({ world, account, body }: Call<{ vehicle_no: string }>) => {
    const vehicle = registered(world, body.vehicle_no);
    if (!vehicle) return { status: 404, data: { errors: [{ detail: 'Vehicle not found' }] } };
    remember(world, account, vehicle);
    return {
      ...ok(enquiry(vehicle, world.clock)),
      mot_date: write(dayAt(world.clock, vehicle.dueIn.mot), 'dotted'),
    };
  },

  'GET /vehicle-gov-details': ({ world, account, query }) => {
    const vehicle = registered(world, query.vehicle_no);
    const history = vehicle ? [motHistory(vehicle, world.clock)] : [];
    if (query.type) return history;
    if (!vehicle) return ok({ original: 'error' });
    remember(world, account, vehicle);
    return ok({ original: { data: enquiry(vehicle, world.clock), datamot: history } });
  },

  'GET /mot-search': ({ world, account }) =>
    ok(
      world.lookUps
        .filter(lookUp => lookUp.account === account.username)
        .map(({ account: _, ...lookUp }) => lookUp),
    ),
};

/** The government's own vehicle enquiry. */
export const enquiryRoutes: OpenRoutes = {
  'POST /vehicle-enquiry/v1/vehicles': ({ world, body }: OpenCall<{ registrationNumber: string }>) => {
    const vehicle = registered(world, body.registrationNumber);
    if (!vehicle || vehicle.kind === 'trailer') throw notFound('Vehicle');
    return enquiry(vehicle, world.clock);
  },
};
