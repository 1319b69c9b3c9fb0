import type { TyreValues } from '@/store/records/wheels';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import { dayAt, minutesAgo, withinDays, write } from '../core/clock';
import { createRandom } from '../core/random';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { companyRecord } from './companies';
import { notifyManagers } from './notifications';
import { visibleTrailers } from './trailers';
import { vehicleRecord, visibleVehicles, type Vehicle } from './vehicles';
import { isTwin, wheelPlan, type FullWheelPlan } from './wheelPlans';

type Tyre = TyreValues & { tyre_changed?: boolean | null };

/** A wheel position as it was read: one tyre, or an inner and an outer one. */
type WheelReading = Tyre & { id: number; innerWheel?: Tyre; outerWheel?: Tyre };

export type TyreReport = {
  id: number;
  /** What was read: a vehicle, or a trailer by its number. */
  vehicleId?: number;
  trailer?: string;
  driverId: number;
  planId: number;
  odometer: string;
  created: Date;
  wheels: WheelReading[];
};

export type TorqueReading = TyreValues & {
  id?: number;
  wheel_plan_setup_id: number;
  torque_reading: number;
  is_tyre_changed?: boolean;
};

export type TorqueReport = {
  id: number;
  /** The first reading that this one repeats after half an hour. */
  parentId?: number;
  vehicleId?: number;
  trailer?: string;
  driverId: number;
  planId: number;
  odometer: string;
  created: Date;
  readings: TorqueReading[];
};

const sizes = { width: '315', height: '80', diameter: '22.5', load_rating: '156', speed_rating: 'L' };

export function seedWheels(
  world: Pick<World, 'clock' | 'vehicles' | 'trailers' | 'tyreReports' | 'torqueReports'>,
) {
  const random = createRandom(99);
  const tyre = (): Tyre => ({
    thread_depth: String(random.int(4, 14)),
    age: `${String(random.int(10, 48))}${random.int(21, 25)}`,
    pressure: String(random.int(110, 125)),
    ...sizes,
    tyre_changed: random.chance(0.08),
  });
  const readWheels = ({ wheel_plan_setup }: FullWheelPlan): WheelReading[] =>
    wheel_plan_setup.map(position =>
      isTwin(position)
        ? { id: position.id, innerWheel: tyre(), outerWheel: tyre() }
        : { id: position.id, ...tyre() },
    );
  const readNuts = ({ wheel_plan_setup }: FullWheelPlan): TorqueReading[] =>
    wheel_plan_setup.map(({ id }) => ({
      id: id * 10,
      wheel_plan_setup_id: id,
      torque_reading: random.int(56, 62) * 10,
    }));

  const crews = world.vehicles.filter(({ driverId }) => driverId);
  for (let day = -70; day < 0; day += 2) {
    const vehicle = random.pick(crews);
    const trailer = random.pick(world.trailers);
    const base = {
      driverId: vehicle.driverId!,
      created: dayAt(world.clock, day, `${random.int(10, 16)}:${random.int(10, 50)}`),
    };
    const ofVehicle = {
      ...base,
      vehicleId: vehicle.id,
      planId: vehicle.planId,
      odometer: String(vehicle.odometer + day * 40),
    };
    const ofTrailer = { ...base, trailer: trailer.number, planId: trailer.planId, odometer: '0' };
    for (const subject of day % 6 ? [ofVehicle] : [ofVehicle, ofTrailer]) {
      const plan = wheelPlan(subject.planId)!;
      world.tyreReports.unshift({ ...subject, id: nextId(world.tyreReports), wheels: readWheels(plan) });
      const first = { ...subject, id: nextId(world.torqueReports), readings: readNuts(plan) };
      world.torqueReports.unshift(first);
      if (day === -2) continue;
      world.torqueReports.unshift({
        ...first,
        id: first.id + 1,
        parentId: first.id,
        created: new Date(first.created.getTime() + 42 * 60000),
        readings: readNuts(plan),
      });
    }
  }
  const [, vehicle] = crews;
  world.torqueReports.unshift({
    id: nextId(world.torqueReports),
    vehicleId: vehicle.id,
    driverId: vehicle.driverId!,
    planId: vehicle.planId,
    odometer: String(vehicle.odometer),
    created: minutesAgo(world.clock, 12),
    readings: readNuts(wheelPlan(vehicle.planId)!),
  });
}

export const tyresReadSince = ({ tyreReports, clock }: World, { id }: Vehicle, days: number) =>
  tyreReports.some(({ vehicleId, created }) => vehicleId === id && created >= dayAt(clock, -days));

/** Who may see a report: those who see its vehicle or trailer. */
function visibleTo(world: World, account: Account) {
  const vehicles = visibleVehicles(world, account).map(({ id }) => id);
  const trailers = visibleTrailers(world, account).map(({ number }) => number);
  const isDriver = Boolean(account.driver);
  return ({ vehicleId, trailer, driverId }: { vehicleId?: number; trailer?: string; driverId: number }) =>
    driverId === account.id ||
    (!isDriver && (vehicleId ? vehicles.includes(vehicleId) : trailers.includes(trailer ?? '')));
}

type Filter = Record<'vehicle_id' | 'trailer_no' | 'trailer_id' | 'driver_id', string | undefined>;

function chosen(world: World, { vehicle_id, trailer_no, trailer_id, driver_id }: Partial<Filter>) {
  const trailer = trailer_no ?? world.trailers.find(({ id }) => String(id) === trailer_id)?.number;
  const driver = world.accounts.find(({ id, driver: facts }) =>
    [id, facts?.id].map(String).includes(driver_id ?? ''),
  );
  return (report: { vehicleId?: number; trailer?: string; driverId: number }) =>
    (!vehicle_id || String(report.vehicleId) === vehicle_id) &&
    (!trailer || report.trailer === trailer) &&
    (!driver_id || report.driverId === driver?.id);
}

const driverOf = (world: World, { driverId }: { driverId: number }) =>
  byId(world.accounts, driverId, 'Driver');

const vehicleFor = (world: World, id: number | undefined) =>
  world.vehicles.find(vehicle => vehicle.id === id);

/** What was read, as lists and details name it. */
const subjectOf = (world: World, { vehicleId, trailer }: TyreReport) =>
  vehicleId
    ? { vehicle: { id: vehicleId, vehicle_number: vehicleFor(world, vehicleId)?.registration } }
    : { trailer: { registration_number: trailer } };

const tyreSummary = (world: World, report: TyreReport) => ({
  id: report.id,
  ...subjectOf(world, report),
  user: { full_name: fullName(driverOf(world, report)) },
  created_at: write(report.created, 'shownTime'),
});

const saved = ({ tyre_changed, ...values }: Tyre) => ({
  ...values,
  is_tyre_changed: tyre_changed ? '1' : '0',
});

function tyreDetails(world: World, report: TyreReport) {
  const driver = driverOf(world, report);
  const plan = wheelPlan(report.planId);
  return ok({
    listing_object: {
      ...subjectOf(world, report),
      client: companyRecord(byId(world.companies, driver.company_id, 'Company')),
      created_at: write(report.created, 'shownTime'),
      odometer_reading: report.odometer,
      user: { full_name: fullName(driver) },
      wheel_plan: { name: plan?.name },
    },
    list: report.wheels.map((wheel, i) => {
      const wheel_plan_setup = plan?.wheel_plan_setup.find(({ id }) => String(id) === String(wheel.id));
      const { innerWheel = {}, outerWheel = {}, ...single } = wheel;
      const line = { id: report.id * 100 + i, wheel_plan_setup };
      return wheel_plan_setup && isTwin(wheel_plan_setup)
        ? {
            ...line,
            type: 'inner',
            is_tyre_changed: '0',
            multiTyreData: [
              { ...saved(innerWheel), type: 'inner' },
              { ...saved(outerWheel), type: 'outer' },
            ],
          }
        : { ...line, ...saved(pickTyre(single)), type: 'single' };
    }),
  });
}

const pickTyre = ({
  thread_depth,
  age,
  pressure,
  width,
  height,
  diameter,
  load_rating,
  speed_rating,
  tyre_changed,
}: Tyre): Tyre => ({
  thread_depth,
  age,
  pressure,
  width,
  height,
  diameter,
  load_rating,
  speed_rating,
  tyre_changed,
});

/** The values last saved for one wheel of a vehicle. */
function lastValues(
  { tyreReports }: World,
  { vehicle_id, wheel_id, type }: LastWheel,
): TyreValues | undefined {
  for (const { vehicleId, wheels } of tyreReports) {
    if (String(vehicleId) !== String(vehicle_id)) continue;
    const wheel = wheels.find(({ id }) => String(id) === String(wheel_id));
    const tyre = type === 'inner' ? wheel?.innerWheel : type === 'outer' ? wheel?.outerWheel : wheel;
    if (tyre?.thread_depth) return pickTyre(tyre);
  }
  return undefined;
}

type LastWheel = { vehicle_id: number; wheel_id: number; type: 'single' | 'inner' | 'outer' };

type SentTyres = {
  vehicle_id?: string;
  registration_number?: string;
  wheel_plan_id?: number;
  odometer_reading: string | number;
  wheel_readings: WheelReading[];
};

function saveTyres(
  { world, account, body }: Call<SentTyres>,
  subject: Pick<TyreReport, 'vehicleId' | 'trailer' | 'planId'>,
) {
  refuseFields({ wheel_readings: !body.wheel_readings?.length && 'The wheel readings field is required.' });
  const report: TyreReport = {
    ...subject,
    id: nextId(world.tyreReports),
    driverId: account.id,
    odometer: String(body.odometer_reading),
    created: world.clock.now(),
    wheels: body.wheel_readings,
  };
  world.tyreReports.unshift(report);
  const what = subject.vehicleId ? 'vehicle' : 'trailer';
  notifyManagers(world, account, {
    type: `${what}_tyre_wheel_report_submitted`,
    type_id: report.id,
    text: `${fullName(account)} submitted a ${what} tyre report`,
  });
  return ok({ id: report.id }, { message: 'Tyre report saved successfully' });
}

function torqueRecord(world: World, report: TorqueReport): object {
  const child = world.torqueReports.find(({ parentId }) => parentId === report.id);
  const driver = driverOf(world, report);
  const company = world.companies.find(({ id }) => id === driver.company_id);
  const vehicle = vehicleFor(world, report.vehicleId);
  return {
    id: report.id,
    ...(vehicle && { vehicle: vehicleRecord(world, vehicle) }),
    trailer_no: report.trailer ?? '',
    have_trailer: report.trailer ? '1' : '0',
    wheel_plan_id: report.planId,
    wheel_plan: wheelPlan(report.planId),
    odometer_reading: report.odometer,
    reading_detail: report.readings,
    has_child: child ? 'Y' : 'N',
    ...(child && { child: torqueRecord(world, child) }),
    user: { full_name: fullName(driver), driver: { client: company && companyRecord(company) } },
    created_at: write(report.created, 'shownTime'),
    updated_at: (child ?? report).created.toISOString(),
  };
}

type SentTorque = {
  have_trailer: boolean | string | number;
  odometer_reading: string | number;
  parent_id: number | null;
  trailer_no: string | null;
  vehicle_id: string | number;
  wheel_plan_id: number | string;
  vehicle_torque_data: TorqueReading[];
  trailer_torque_data: TorqueReading[];
};

export const wheelRoutes: Routes = {
  'POST /vehicle_wheel_last_plan/v2': ({ world, body }: Call<LastWheel>) => ok(lastValues(world, body)),
  'POST /vehicle_wheel_last_thread_depth/v2': ({ world, body }: Call<LastWheel>) =>
    ok(lastValues(world, body)?.thread_depth ?? null),

  'POST /save/tyre-wheels-management': (call: Call<SentTyres>) => {
    const vehicle = byId(visibleVehicles(call.world, call.account), call.body.vehicle_id, 'Vehicle');
    vehicle.odometer = Math.max(vehicle.odometer, Number(call.body.odometer_reading) || 0);
    return saveTyres(call, { vehicleId: vehicle.id, planId: vehicle.planId });
  },

  'POST /save/trailer-wheels-management': (call: Call<SentTyres>) => {
    const { registration_number: trailer, wheel_plan_id } = call.body;
    refuseFields({
      registration_number: !trailer && 'The registration number field is required.',
      wheel_plan_id: !wheelPlan(wheel_plan_id) && 'The selected wheel plan id is invalid.',
    });
    return saveTyres(call, { trailer, planId: Number(wheel_plan_id) });
  },

  'GET /tyre-wheels-management': ({ world, account, query }) =>
    ok({
      list: paged(
        world.tyreReports
          .filter(
            ({ vehicleId, created }) => vehicleId && withinDays(created, query.start_date, query.end_date),
          )
          .filter(visibleTo(world, account))
          .filter(chosen(world, query)),
        query.page,
        report => tyreSummary(world, report),
      ),
    }),

  'GET /trailer-wheels-management-reports': ({ world, account, query }) =>
    paged(
      world.tyreReports
        .filter(({ trailer, created }) => trailer && withinDays(created, query.start_date, query.end_date))
        .filter(visibleTo(world, account))
        .filter(chosen(world, query)),
      query.page,
      report => tyreSummary(world, report),
    ),

  'GET /tyre-wheels-management-details/:id': ({ world, account, params }) =>
    tyreDetails(world, byId(world.tyreReports.filter(visibleTo(world, account)), params.id, 'Report')),

  'GET /trailer-wheels-management-reports/:id': ({ world, account, params }) =>
    tyreDetails(world, byId(world.tyreReports.filter(visibleTo(world, account)), params.id, 'Report')),

  'POST /save-torque': ({ world, account, body }: Call<SentTorque>) => {
    const vehicle = vehicleFor(world, Number(body.vehicle_id));
    const readings = vehicle ? body.vehicle_torque_data : body.trailer_torque_data;
    refuseFields({
      vehicle_id: !vehicle && !body.trailer_no && 'A vehicle or a trailer is required.',
      torque: !readings?.length && 'At least one reading is required.',
    });
    const id = nextId(world.torqueReports);
    world.torqueReports.unshift({
      id,
      parentId: body.parent_id ?? undefined,
      vehicleId: vehicle?.id,
      trailer: vehicle ? undefined : (body.trailer_no ?? undefined),
      driverId: account.id,
      planId: Number(body.wheel_plan_id),
      odometer: String(body.odometer_reading),
      created: world.clock.now(),
      readings: readings.map((reading, i) => ({ ...reading, id: id * 1000 + i })),
    });
    if (vehicle) vehicle.odometer = Math.max(vehicle.odometer, Number(body.odometer_reading) || 0);
    const what = vehicle ? 'vehicle' : 'trailer';
    notifyManagers(world, account, {
      type: `${what}_torque_report_submitted`,
      type_id: id,
      text: `${fullName(account)} submitted a torque report for ${vehicle?.registration ?? body.trailer_no}`,
    });
    return ok({ id }, { message: 'Torque report saved successfully' });
  },

  'GET /torque-reports': ({ world, account, query }) =>
    ok({
      reports: paged(
        world.torqueReports
          .filter(({ parentId, created }) => !parentId && withinDays(created, query.from, query.to))
          .filter(({ trailer }) => !query.type || Boolean(trailer) === (query.type === 'trailer'))
          .filter(visibleTo(world, account))
          .filter(chosen(world, query)),
        query.page,
        report => torqueRecord(world, report),
      ),
    }),

  'GET /torque-report-detail': ({ world, account, query }) =>
    ok({
      report: torqueRecord(
        world,
        byId(world.torqueReports.filter(visibleTo(world, account)), query.torque_id, 'Report'),
      ),
    }),
};
