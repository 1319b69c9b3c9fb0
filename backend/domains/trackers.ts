import { write } from '../core/clock';
import type { World } from '../world';
import { livePosition } from './liveFleet';
import type { Vehicle } from './vehicles';

/** A tracker. If it is fitted, the vehicle has its number. */
export type Tracker = {
  id: number;
  IMEI: string;
  iccid: string;
  model: string;
  device_no: string;
  vendor: string;
  gen: number;
  status: string;
  companyId: number;
};

/** Requests name a maker by its number in this list, from 1. */
export const vendors = ['Teltonika', 'Queclink', 'Other'];

const seedTracker = (id: number, companyId: number): Tracker => ({
  id,
  IMEI: `35${String(id * 7919).padStart(13, '0')}`,
  iccid: `8944110${String(id * 104729).padStart(12, '0')}`,
  model: id % 3 ? 'FMC650' : 'GV75',
  device_no: String(id),
  vendor: vendors[id % 3 ? 0 : 1],
  gen: id % 3 ? 2 : 1,
  status: id % 11 ? 'Active' : 'Inactive',
  companyId,
});

const inTheYard = 4199;

export const seedTrackers = (vehicles: Vehicle[]): Tracker[] => [
  ...vehicles.flatMap(({ device, companyId }) => (device ? [seedTracker(device, companyId)] : [])),
  seedTracker(inTheYard, vehicles[0].companyId),
];

export const trackerOf = (world: World, { device }: Vehicle) =>
  world.trackers.find(({ id }) => id === device);

const companyName = (world: World, companyId: number) =>
  world.companies.find(({ id }) => id === companyId)?.name;

export function trackerRecord(world: World, { companyId, ...tracker }: Tracker) {
  const vehicle = world.vehicles.find(({ device }) => device === tracker.id);
  const { latitude, longitude } = vehicle ? livePosition(world, vehicle) : {};
  return {
    ...tracker,
    company: { full_name: companyName(world, companyId) },
    vehicle: vehicle ? { registration_number: vehicle.registration } : null,
    latitude,
    longitude,
    last_connected: vehicle && write(world.clock.now(), 'stamp'),
  };
}

export function telematicsVehicle(world: World, vehicle: Vehicle) {
  const tracker = trackerOf(world, vehicle);
  return {
    id: vehicle.id,
    registration_number: vehicle.registration,
    vehicleRegistrationNumber: vehicle.registration,
    status: vehicle.status === 'active' ? 'active' : 'inactive',
    device: tracker ? { IMEI: tracker.IMEI, status: tracker.status } : null,
    company: { full_name: companyName(world, vehicle.companyId) },
  };
}
