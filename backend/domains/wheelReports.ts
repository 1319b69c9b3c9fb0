import { byId } from '../core/answers';
import type { World } from '../world';
import type { Account } from './accounts';
import { visibleTrailers } from './trailers';
import { visibleVehicles } from './vehicles';

/** What tyre and torque reports share. */
export type WheelReport = {
  id: number;
  /** A vehicle, or a trailer by its number. */
  vehicleId?: number;
  trailer?: string;
  driverId: number;
  planId: number;
  odometer: string;
  created: Date;
};

/** Whether an account can see a report: if it can see the vehicle or trailer. */
export function visibleTo(world: World, account: Account) {
  const vehicles = visibleVehicles(world, account).map(({ id }) => id);
  const trailers = visibleTrailers(world, account).map(({ number }) => number);
  const isDriver = Boolean(account.driver);
  return ({ vehicleId, trailer, driverId }: WheelReport) =>
    driverId === account.id ||
    (!isDriver && (vehicleId ? vehicles.includes(vehicleId) : trailers.includes(trailer ?? '')));
}

type Filter = Record<'vehicle_id' | 'trailer_no' | 'trailer_id' | 'driver_id', string | undefined>;

/** The reports that fit all filters. */
export function chosen(world: World, { vehicle_id, trailer_no, trailer_id, driver_id }: Partial<Filter>) {
  const trailer = trailer_no ?? world.trailers.find(({ id }) => String(id) === trailer_id)?.number;
  const driver = world.accounts.find(({ driver: facts }) => facts && String(facts.id) === driver_id);
  return (report: WheelReport) =>
    (!vehicle_id || String(report.vehicleId) === vehicle_id) &&
    (!trailer || report.trailer === trailer) &&
    (!driver_id || report.driverId === driver?.id);
}

export const driverOf = (world: World, { driverId }: WheelReport) => byId(world.accounts, driverId, 'Driver');

export const vehicleFor = (world: World, id: number | undefined) =>
  world.vehicles.find(vehicle => vehicle.id === id);
