import type { VehicleRecord } from '@/records/vehicle';

import { byId } from '../core/answers';
import { dayAt, write, type Clock } from '../core/clock';
import { createRandom } from '../core/random';
import type { World } from '../world';
import type { Account } from './accounts';
import { companyRecord, demoCompanyId } from './companies';
import { fleet, type FleetRow } from './fleet';
import { paperDates } from './papers';
import { mixerId } from './paperSeed';
import type { Road } from './roads';
import { tyresReadSince } from './tyres';
import { wheelPlan } from './wheelPlans';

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
  /** Days until each document is due. */
  dueIn: { inspection: number; mot: number; service: number; tax: number; brakes: number };
  /** The driver who has it today. */
  driverId?: number;
  /** Number of the tracker, if one is fitted. */
  device?: number;
  road?: Road;
  parkedAt: [number, number];
  /** Why it can't be saved as active. */
  lock?: string;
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
      lock: registration === 'YF70 UEN' ? 'This vehicle has an open defect report' : undefined,
    };
  });
}

/** The vehicles that an account can see. Only those who look after several companies can choose one. */
export function visibleVehicles(world: World, account: Account, clientId?: unknown): Vehicle[] {
  const company = account.company_id ?? (clientId ? Number(clientId) : undefined);
  return world.vehicles.filter(({ companyId }) => !company || companyId === company);
}

export const dateShown = (clock: Clock, days: number) => write(dayAt(clock, days), 'shown');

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
    editable: vehicle.lock ?? true,
    client_id: vehicle.companyId,
    company_name: company.company_name,
    client: company,
    wheel_plan_id: vehicle.planId,
    wheel_plan: plan,
    wheel_plan_info: plan?.wheel_plan_info ?? [],
    wheel_reading: tyresReadSince(world, vehicle, 7),
    last_odometer_reading: vehicle.odometer,
    last_data: vehicle.device ? write(clock.now(), 'stamp') : null,
    is_mixer: vehicle.id === mixerId ? 'yes' : 'no',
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
    ...paperDates(world, 'vehicle', vehicle.id),
  } satisfies VehicleRecord;
}
