import type { TyreValues } from '@/records/wheels';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import { dayAt, withinDays, write } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName } from './accounts';
import { companyRecord } from './companies';
import { notifyManagers } from './notifications';
import { visibleVehicles, type Vehicle } from './vehicles';
import { isTwin, wheelPlan } from './wheelPlans';
import { chosen, driverOf, vehicleFor, visibleTo, type WheelReport } from './wheelReports';

export type Tyre = TyreValues & { tyre_changed?: boolean | null };

/** What was read of a wheel position: one tyre, or an inner and an outer one. */
export type WheelReading = Tyre & { id: number; innerWheel?: Tyre; outerWheel?: Tyre };

export type TyreReport = WheelReport & { wheels: WheelReading[] };

export const tyresReadSince = ({ tyreReports, clock }: World, { id }: Vehicle, days: number) =>
  tyreReports.some(({ vehicleId, created }) => vehicleId === id && created >= dayAt(clock, -days));

/** The vehicle or trailer of a report, for lists and details. */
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
        : { ...saved(single), ...line, type: 'single' };
    }),
  });
}

/** The last saved values of one wheel. */
function lastValues(
  { tyreReports }: World,
  { vehicle_id, wheel_id, type }: LastWheel,
): TyreValues | undefined {
  for (const { vehicleId, wheels } of tyreReports) {
    if (String(vehicleId) !== String(vehicle_id)) continue;
    const wheel = wheels.find(({ id }) => String(id) === String(wheel_id));
    const tyre = type === 'inner' ? wheel?.innerWheel : type === 'outer' ? wheel?.outerWheel : wheel;
    if (tyre?.thread_depth) return tyre;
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

export const tyreRoutes: Routes = {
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
};
