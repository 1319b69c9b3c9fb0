import type {
  ActivityChartRequest,
  ActivityDaySummary,
  ActivityGraphRow,
  ActivityInfringementMarker,
} from '@/records/activityChart';

import type { OpenCall, OpenRoutes } from '../core/routes';
import type { World } from '../world';
import { fullName } from './accounts';

const minute = 60_000;
const hour = 60 * minute;
/** The times of the bars are this much too late in the service's answer, and the app subtracts it. */
const ahead = 5 * hour;

/** A working day: when it begins, then each activity (by its code) and its length in minutes. */
const shift: [activity: number, minutes: number][] = [
  [0, 360],
  [2, 25],
  [3, 255],
  [6, 45],
  [1, 30],
  [3, 240],
  [2, 35],
  [0, 450],
];
const looks: Record<number, [category: string, level: number, color: string]> = {
  0: ['Rest', 2, '#adb5bd'],
  1: ['Available', 4, '#6c757d'],
  2: ['Work', 6, '#17a2b8'],
  3: ['Drive', 8, '#28a745'],
  6: ['Break', 2, '#007bff'],
};

const clockTime = (minutes: number) =>
  [minutes / 60, minutes % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':');

function daysOf({ start_date, end_date }: ActivityChartRequest): number[] {
  const [start, end] = [Date.parse(start_date), Date.parse(end_date)];
  return (
    Array.from({ length: Math.round((end - start) / (24 * hour)) + 1 }, (_, i) => start + i * 24 * hour)
      // Nobody works on Sundays.
      .filter(day => new Date(day).getUTCDay() !== 0)
  );
}

function periodsOf(day: number) {
  let begun = 0;
  return shift.map(([activity, minutes]) => {
    const start = begun;
    begun += minutes;
    return { activity, minutes, start, from: day + start * minute, till: day + begun * minute };
  });
}

function barsOf(day: number, label: string): ActivityGraphRow[] {
  const periods = periodsOf(day);
  const card = (category: string, at: number): ActivityGraphRow => ({
    value: [at + ahead, at + ahead + minute, 10, category, null, label],
    itemStyle: { color: category === 'Card In' ? '#05683a' : '#c23b1b' },
  });
  return [
    ...periods.map(({ activity, from, till }): ActivityGraphRow => {
      const [category, level, color] = looks[activity];
      return { value: [from + ahead, till + ahead, level, category], itemStyle: { color } };
    }),
    card('Card In', periods[1].from),
    card('Card Out', periods[7].from),
  ].sort((a, b) => a.value[0] - b.value[0]);
}

const infringementsOf = (day: number): ActivityInfringementMarker[] =>
  [
    ['Short break', 'Less than 45 minutes after four and a half hours of driving'],
    ['Missing entry', 'No manual entry was made at the start of the shift'],
  ].map(([title, description], i) => ({
    name: 'infringement',
    coord: [`${new Date(day).toISOString().slice(0, 10)} ${clockTime(600 + i * 300)}:00`, 8],
    value: [title, description],
  }));

function summaryOf(day: number): ActivityDaySummary {
  const periods = periodsOf(day);
  const total = (code: number) =>
    periods.reduce((sum, { activity, minutes }) => sum + (activity === code ? minutes : 0), 0);
  return {
    activityRecordDate: day / 1000,
    timeReal: day / 1000,
    available: total(1),
    break: total(6),
    driving: total(3),
    rest: total(0),
    shortrest: 0,
    unknown: 0,
    work: total(2),
    sub_row: periods.map(({ activity, start, minutes }) => ({
      activity,
      activity_start_time: clockTime(start),
      activity_end_time: clockTime((start + minutes) % 1440),
      duration: clockTime(minutes),
      description: activity === 3 ? 'Single driver' : '',
    })),
  };
}

/** The name under which an activity is sent: the driver's in capitals, or the vehicle's registration. */
function nameOf({ accounts }: World, { card_number, registration_number }: ActivityChartRequest) {
  if (registration_number) return registration_number[0];
  const driver = accounts.find(account => account.driver && account.driver.tachoCard === card_number?.[0]);
  return driver && fullName(driver).toUpperCase().replace(' ', '_');
}

const byName = <Entry>(name: string | undefined, days: number[], entry: Entry) =>
  name && days.length ? { [name]: entry } : {};

type Asked = OpenCall<ActivityChartRequest>;

export const activityRoutes: OpenRoutes = {
  'POST /report/all-activity': ({ world, body }: Asked) => {
    const days = daysOf(body);
    return { code: 200, data: byName(nameOf(world, body), days, days.map(summaryOf)) };
  },

  'POST /report/vehicle-activity-graph': ({ world, body }: Asked) => {
    const days = daysOf(body);
    return {
      code: 200,
      data: byName(
        nameOf(world, body),
        days,
        days.flatMap(day => barsOf(day, 'Tom Hartley')),
      ),
    };
  },
};

/** The second version of the API, which adds the infringements. */
export const activityRoutes2: OpenRoutes = {
  'POST /report/vehicle-activity-graph': ({ world, body }: Asked) => {
    const days = daysOf(body);
    const entry = {
      graph_data: days.flatMap(day => barsOf(day, 'YJ21 KLM')),
      infringements: days.slice(0, 1).flatMap(infringementsOf),
    };
    return { code: 200, data: byName(nameOf(world, body), days, entry) };
  },
};
