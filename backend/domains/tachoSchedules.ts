import type { DownloadPeriod, TachoData, TachoScheduleOrder } from '@/records/tachoSchedule';

import { byId, nextId, paged, refusal } from '../core/answers';
import { dayAt, readDay, write, type Clock } from '../core/clock';
import type { OpenCall, OpenRoutes } from '../core/routes';
import type { World } from '../world';
import type { Vehicle } from './vehicles';

export type TachoSchedule = TachoData & {
  id: number;
  vehicleId: number;
  period: DownloadPeriod;
  /** "2025-03-05". Null if no activities are read out. */
  from: string | null;
  till: string | null;
  /** "2025-03-05 09:00:00" in London. */
  due: string;
  isUrgent: boolean;
};

const days: Record<DownloadPeriod, number> = { once: 0, '1D': 1, '7D': 7, '14D': 14, '28D': 28, '1M': 30 };

/**
 * What happens to a due download: after how many minutes, then the codes of schedule and history, percentage, and texts.
 */
type Step = [minutes: number, schedule: number, code: number, percent: number, name: string, text: string];

const download: Step[] = [
  [0, 3, 3, 10, 'Connecting', 'Calling the vehicle unit'],
  [1, 3, 4, 25, 'Authenticating', 'The company card was accepted'],
  [2, 2, 6, 60, 'Downloading', 'Activities, events and faults'],
  [5, 1, 7, 100, 'Completed', 'All files were received'],
];
const withoutTracker: Step[] = [download[0], [3, 4, 8, 10, 'Failed', 'The vehicle unit did not answer']];

const minute = 60_000;
/** A London time as a number to calculate with, without regard to summer time. */
const count = (stamp: string) => Date.parse(`${stamp.replace(' ', 'T')}Z`);
const stampOf = (counted: number) => new Date(counted).toISOString().slice(0, 19).replace('T', ' ');

/** The history of a schedule until now. */
function historyOf({ clock, vehicles }: World, { due, period, vehicleId }: TachoSchedule) {
  const now = count(write(clock.now(), 'stamp'));
  const steps = byId(vehicles, vehicleId).device ? download : withoutTracker;
  const first = count(due);
  const every = days[period] * 24 * 60 * minute;
  const runs = every ? Math.max(0, Math.floor((now - first) / every)) + 1 : 1;
  return Array.from({ length: runs }, (_, run) => first + run * every)
    .flatMap(start => steps.map(step => ({ step, at: start + step[0] * minute })))
    .filter(({ at }) => at <= now);
}

/** Two pages of schedules for the demo's company, in every state. */
export function seedTachoSchedules(clock: Clock, vehicles: Vehicle[], companyId: number): TachoSchedule[] {
  const fleet = vehicles.filter(vehicle => vehicle.companyId === companyId);
  const periods = Object.keys(days) as DownloadPeriod[];
  return Array.from({ length: 22 }, (_, i) => ({
    id: 22 - i,
    vehicleId: fleet[i % fleet.length].id,
    period: periods[i % periods.length],
    is_tacho: 1,
    is_activities: i % 4 ? 1 : 0,
    is_events: 1,
    is_technical: 1,
    is_driver_card: i % 2,
    from: i % 4 ? write(dayAt(clock, -i - 7), 'day') : null,
    till: i % 4 ? write(dayAt(clock, -i), 'day') : null,
    due: write(dayAt(clock, 2 - i, '06:30'), 'stamp'),
    isUrgent: false,
  }));
}

function scheduleRow(world: World, schedule: TachoSchedule) {
  const { id, vehicleId, period, from, till, due, isUrgent, ...data } = schedule;
  const vehicle = byId(world.vehicles, vehicleId);
  const [, status, , percent] = historyOf(world, schedule).at(-1)?.step ?? [0, 0, 0, 0];
  return {
    ...data,
    id,
    vehicle: { registration_number: vehicle.registration },
    company: { full_name: byId(world.companies, vehicle.companyId).name },
    download_status: status,
    tacho_file_statuses_count: percent,
    due_date_attr: `${due.slice(8, 10)}/${due.slice(5, 7)}/${due.slice(0, 4)} ${due.slice(11, 16)}`,
    activity_start_date: from,
    activity_end_date: till,
    due_date: due,
    download_period: period,
    queue_no: isUrgent ? 1 : 0,
  };
}

/** Refuses a request. The service puts the reason into the first entry of `data`. */
const refuse = (reason: string) => refusal(422, { code: 422, data: [reason] });

/** The part of an order that all of its schedules share. */
function readOrder(order: TachoScheduleOrder): Omit<TachoSchedule, 'id' | 'vehicleId'> {
  const day = readDay(order.due_date);
  if (!day) throw refuse('The due date is required');
  return {
    is_tacho: order.is_tacho,
    is_activities: order.is_activities,
    is_events: order.is_events,
    is_technical: order.is_technical,
    is_driver_card: order.is_driver_card,
    period: order.download_period,
    from: readDay(order.activity_start_date) ?? null,
    till: readDay(order.activity_end_date) ?? null,
    due: `${day} ${order.due_time || '00:00'}:00`,
    isUrgent: order.is_urgent === 1,
  };
}

export const tachoScheduleRoutes: OpenRoutes = {
  'GET /vehicle_schedule': ({ world, query }) => {
    const company = world.companies.find(({ name }) => name === query.company_name);
    const isAsked = ({ vehicleId }: TachoSchedule) =>
      !query.company_name || byId(world.vehicles, vehicleId).companyId === company?.id;
    const rows = world.tachoSchedules.filter(isAsked);
    return { code: 200, data: paged(rows, query.page, schedule => scheduleRow(world, schedule)) };
  },

  'GET /vehicle_schedule-statuses': ({ world, query }) => {
    const schedule = byId(world.tachoSchedules, query.vehicle_schedule_id, 'Schedule');
    return {
      code: 200,
      data: paged(historyOf(world, schedule), query.page, ({ step: [, , code, , name, text], at }) => ({
        download_status: code,
        download_status_attr: name,
        description_attr: text,
        datetime_attr: stampOf(at),
      })),
    };
  },

  'POST /vehicle_schedule': ({ world, body }: OpenCall<TachoScheduleOrder>) => {
    const ordered = readOrder(body);
    const vehicles = body.registration_number.map(registration => {
      const vehicle = world.vehicles.find(held => held.registration === registration);
      if (!vehicle) throw refuse(`${registration} is not known`);
      return vehicle;
    });
    for (const { id } of vehicles)
      world.tachoSchedules.unshift({ id: nextId(world.tachoSchedules), vehicleId: id, ...ordered });
    return { code: 200, message: 'Schedule created' };
  },

  'PUT /vehicle_schedule/:id': ({ world, params, body }: OpenCall<TachoScheduleOrder>) => {
    Object.assign(byId(world.tachoSchedules, params.id, 'Schedule'), readOrder(body));
    return { code: 200, message: 'Schedule updated' };
  },

  'GET /vehicle_schedule-delete-multiple': ({ world, query }) => {
    const deleted = (query['id[]'] ?? '').split(',');
    world.tachoSchedules = world.tachoSchedules.filter(({ id }) => !deleted.includes(String(id)));
    return { code: 200, message: 'Schedule deleted' };
  },

  'GET /get-vehicle-status': ({ world, query }) => ({
    code: 200,
    data: (query.registration_number ?? '')
      .split(',')
      .flatMap(registration => world.vehicles.find(held => held.registration === registration) ?? [])
      .map(({ registration, device }) =>
        device
          ? `${registration}<br/>Ignition: on<br/>Ready for a download`
          : `${registration}<br/>No tracker is fitted`,
      ),
  }),
};
