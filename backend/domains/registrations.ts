import { notFound, ok } from '../core/answers';
import { dayAt, write, type Clock } from '../core/clock';
import type { Call, OpenCall, OpenRoutes, Routes } from '../core/routes';
import type { World } from '../world';
import type { Vehicle } from './vehicles';

/** A registration as people write it, without blanks and small letters. */
export const plain = (registration: unknown) =>
  String(registration ?? '')
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase();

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

export const byRegistration = (world: World, registration: unknown) =>
  world.vehicles.find(vehicle => plain(vehicle.registration) === plain(registration));

export const registrationRoutes: Routes = {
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
};

/** The government's vehicle enquiry, asked directly. */
export const enquiryRoutes: OpenRoutes = {
  'POST /vehicle-enquiry/v1/vehicles': ({ world, body }: OpenCall<{ registrationNumber: string }>) => {
    const vehicle = byRegistration(world, body.registrationNumber);
    if (!vehicle) throw notFound('Vehicle');
    return enquiry(vehicle, world.clock);
  },
};
