import type { TyreValues } from '@/records/wheels';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import { withinDays, write } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName } from './accounts';
import { companyRecord } from './companies';
import { notifyManagers } from './notifications';
import { vehicleRecord } from './vehicles';
import { wheelPlan } from './wheelPlans';
import { chosen, driverOf, vehicleFor, visibleTo, type WheelReport } from './wheelReports';

export type TorqueReading = TyreValues & {
  id?: number;
  wheel_plan_setup_id: number;
  torque_reading: number;
  is_tyre_changed?: boolean;
};

export type TorqueReport = WheelReport & {
  readings: TorqueReading[];
  /** For a second reading: the first one, half an hour earlier. */
  parentId?: number;
};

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

export const torqueRoutes: Routes = {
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
