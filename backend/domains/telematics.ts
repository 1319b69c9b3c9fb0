import { addMinutes } from 'date-fns';

import { notFound, paged } from '../core/answers';
import { dayAt, write } from '../core/clock';
import type { OpenCall, OpenRoutes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { roads } from './roads';
import { livePosition } from './liveFleet';
import { telematicsVehicle, trackerOf } from './trackers';
import type { Vehicle } from './vehicles';

export type Asked = { company_name?: string; registration_number?: string };

export const companyCalled = (world: World, name?: string) =>
  world.companies.find(company => company.name === name);

/** The vehicles of a company; without a name all, for those who look after many companies. */
export const fleetCalled = (world: World, name?: string) => {
  const company = companyCalled(world, name);
  return world.vehicles.filter(({ companyId }) => !name || companyId === company?.id);
};

const driversCalled = (world: World, name?: string) => {
  const company = companyCalled(world, name);
  return world.accounts.filter(
    ({ driver, company_id }) => driver?.tachoCard && (!name || company_id === company?.id),
  );
};

export const findVehicle = (world: World, registration?: string): Vehicle => {
  const vehicle = world.vehicles.find(held => held.registration === registration);
  if (!vehicle) throw notFound('Vehicle');
  return vehicle;
};

const driverFor = (world: World, { driverId }: Vehicle) => world.accounts.find(({ id }) => id === driverId);

const cardRecord = (account: Account) => ({
  id: account.id,
  full_name: fullName(account),
  cardNumber: account.driver!.tachoCard,
  cardExpiryDate: secondsAt(account.driver!.tachoExpiry),
});

/** "05-03-2031" in seconds since 1970, at noon. */
function secondsAt(text: string) {
  const [day, month, year] = text.split('-').map(Number);
  return Date.UTC(year, month - 1, day, 12) / 1000;
}

/** The tachograph's counters for a vehicle's first driver, in minutes. */
function hoursRecord(world: World, vehicle: Vehicle) {
  const driver = driverFor(world, vehicle);
  const driven = driver ? 90 + ((vehicle.id * 47) % 170) : 0;
  return {
    IMEI: trackerOf(world, vehicle)?.IMEI ?? '',
    registration_number: vehicle.registration,
    tacho_driver1_card_presence: driver ? 'Inserted' : 'Not inserted',
    tacho_driver_1_name: driver ? fullName(driver) : '',
    tacho_driver1_continuous_driving_time: driven,
    tacho_driver1_remaining_time_until_next_break_or_rest: 270 - driven,
    tacho_driver1_current_daily_driving_time: driven + 120,
    driver1_number_of_times_9h_daily_driving_time_exceeds: vehicle.id % 3,
    tacho_driver1_current_weekly_driving_time: driven + 1260,
    tacho_driver1_remaining_driving_time_of_current_week: 3360 - driven - 1260,
    tacho_driver1_time_left_until_new_weekly_rest_period: 4200 + vehicle.id * 20,
  };
}

type TripRequest = Asked & { start_date: string; page?: number; per_page?: number };

const pointsADay = 63;

/** A vehicle's positions on one day, every few minutes. None if it didn't move. */
function tripPoints(world: World, vehicle: Vehicle, day: string) {
  if (!vehicle.road) return [];
  const line = roads[vehicle.road];
  const driver = driverFor(world, vehicle);
  const start = new Date(`${day}T06:05:00Z`);
  return Array.from({ length: pointsADay }, (_, i) => {
    const rests = i % 21 === 20;
    return {
      id: i + 1,
      dateTime: write(addMinutes(start, i * 7), 'stamp'),
      latitude: line[i % line.length][0],
      longitude: line[i % line.length][1],
      speed: rests ? 0 : 38 + ((i * 13) % 19),
      odometer_value: vehicle.odometer - 400 + i * 6,
      driver_1_name: driver?.name ?? '',
      driver_1_surname: driver?.last_name ?? '',
      driver1_working_state: rests ? '0' : '3',
      fuel_level: vehicle.kind === 'lorry' ? 92 - i : null,
      ignition: rests ? 0 : 1,
      movement: rests ? 0 : 1,
    };
  });
}

export const done = (message: string) => ({ code: 200, status: 'Success', message, data: {} });

/** The telematics service. `code` in the body tells whether it refuses. */
export const telematicsRoutes: OpenRoutes = {
  'GET /driver/list': ({ world, query }) => ({
    code: 200,
    data: driversCalled(world, query.company_name)
      .filter(({ driver }) => !query['card_number[0]'] || driver?.tachoCard === query['card_number[0]'])
      .map(cardRecord),
  }),

  'GET /company_cards/list': ({ world, query }) => ({
    code: 200,
    data: companyCalled(world, query.company_name)
      ? [{ valid_till: write(dayAt(world.clock, 365), 'dashed') }]
      : [],
  }),

  'POST /report/get_vehicle_units': ({ world, query, body }: OpenCall<Asked>) => ({
    code: 200,
    data: paged(fleetCalled(world, body.company_name), query.page, vehicle =>
      telematicsVehicle(world, vehicle),
    ),
  }),

  'POST /report/get_drivers': ({ world, query, body }: OpenCall<Asked>) => ({
    code: 200,
    data: paged(driversCalled(world, body.company_name), query.page, cardRecord),
  }),

  'POST /vehicle-record/show': ({ world, body }: OpenCall<Asked>) => {
    const vehicle = findVehicle(world, body.registration_number);
    return { code: 200, data: { ...hoursRecord(world, vehicle), ...livePosition(world, vehicle) } };
  },

  'POST /gps/list_by_vehicle': ({ world, body }: OpenCall<TripRequest>) => {
    const points = tripPoints(world, findVehicle(world, body.registration_number), body.start_date);
    return { code: 200, data: paged(points, body.page, point => point, Number(body.per_page) || 20) };
  },
};
