import type { VehicleWithMapData } from '@/records/vehicle';

import { dayAt, write } from '../core/clock';
import type { World } from '../world';
import type { Account } from './accounts';
import { openDefects } from './reports';
import { placeOnRoad } from './roads';
import { dateShown, visibleVehicles, type Vehicle } from './vehicles';

/** Position and speed of a vehicle. Trackers report kilometres an hour. */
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
          // In miles an hour, as the app shows this field; over the sockets it gets kilometres.
          speed: Math.round(speed / 1.609344),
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

/** The active vehicles of an account, for the live map. */
export const fleetOf = (world: World, account: Account) =>
  visibleVehicles(world, account)
    .filter(({ status }) => status === 'active')
    .map(vehicle => mapRecord(world, vehicle));

/** Everything that keeps a vehicle from going out, now or soon. */
export function vehicleIssues(world: World, vehicle: Vehicle): string[] {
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
