import { addMinutes, startOfDay, subDays } from 'date-fns';

import type { DownloadPeriod, TachoData, TachoSchedule, TachoScheduleOrder } from '@/records/tachoSchedule';
import { formatDateToYMD, readDate, utcDay, utcTime, writeDate } from '@/utils/dates';

export type DataName = keyof TachoData;

export type ScheduleForm = {
  /** Registrations, in the order in which they were chosen. */
  vehicles: string[];
  period: DownloadPeriod;
  data: Record<DataName, boolean>;
  /** The days whose activities are read out. */
  start?: Date;
  end?: Date;
  dueDate?: Date;
  /** "09:05", or empty. */
  dueTime: string;
  isUrgent: boolean;
};

/** `days`: how many days ago the period begins. */
export const periods: { value: DownloadPeriod; title: string; days: number }[] = [
  { value: 'once', title: 'Once', days: 0 },
  { value: '1D', title: '1D', days: 1 },
  { value: '7D', title: '7D', days: 7 },
  { value: '14D', title: '14D', days: 14 },
  { value: '28D', title: '28D', days: 28 },
  { value: '1M', title: 'M', days: 30 },
];

/** The data of the vehicle unit. Driver cards can be read out without it. */
const unitData = ['is_activities', 'is_events', 'is_technical'] as const;
export const dataNames = ['is_tacho', ...unitData, 'is_driver_card'] as const;

const ticks = (isTicked: (name: DataName) => boolean) =>
  Object.fromEntries(dataNames.map(name => [name, isTicked(name)])) as Record<DataName, boolean>;

export const newForm = (now: Date): ScheduleForm => ({
  vehicles: [],
  period: 'once',
  data: ticks(name => name !== 'is_driver_card'),
  start: now,
  end: now,
  dueDate: now,
  dueTime: writeDate(now, 'HH:mm'),
  isUrgent: false,
});

export function formOf(schedule: TachoSchedule): ScheduleForm {
  const { vehicle, due_date, activity_start_date, activity_end_date, queue_no } = schedule;
  const registration = vehicle?.registration_number;
  return {
    vehicles: registration ? [registration] : [],
    period: schedule.download_period,
    data: ticks(name => Number(schedule[name]) === 1),
    start: readDate(activity_start_date, 'yyyy-MM-dd'),
    end: readDate(activity_end_date, 'yyyy-MM-dd'),
    dueDate: readDate(due_date?.split(' ')[0], 'yyyy-MM-dd'),
    dueTime: writeDate(readDate(due_date, 'yyyy-MM-dd HH:mm:ss'), 'HH:mm'),
    isUrgent: Number(queue_no) > 0,
  };
}

export function withPeriod(form: ScheduleForm, period: DownloadPeriod, now: Date): ScheduleForm {
  const days = periods.find(({ value }) => value === period)?.days ?? 0;
  return { ...form, period, start: subDays(now, days), end: now };
}

/** Ticks a kind of data. All data of the vehicle unit are read out together, and only activities need days. */
export function withData(form: ScheduleForm, name: DataName, isTicked: boolean): ScheduleForm {
  const data = { ...form.data, [name]: isTicked };
  if (name === 'is_tacho') for (const part of unitData) data[part] = isTicked;
  const losesDays = !isTicked && (name === 'is_tacho' || name === 'is_activities');
  return { ...form, data, ...(losesDays && { start: undefined, end: undefined }) };
}

/** An urgent download is due in an hour, in UTC. */
export function withUrgency(form: ScheduleForm, isUrgent: boolean, now: Date): ScheduleForm {
  const due = addMinutes(now, 61);
  return { ...form, isUrgent, dueDate: utcDay(due), dueTime: utcTime(due).slice(0, 5) };
}

/** When the download is due. Without a day it is today, without a time this time of day. */
export function dueMoment({ dueDate, dueTime }: ScheduleForm, now: Date): Date {
  const [hours, minutes] = dueTime ? dueTime.split(':').map(Number) : [now.getHours(), now.getMinutes()];
  const due = new Date(dueDate ?? now);
  due.setHours(hours, minutes, 0, 0);
  return due;
}

/** What keeps the form from being sent. */
export function problemIn({ vehicles, data, dueDate, end }: ScheduleForm): string | undefined {
  if (vehicles.length === 0) return 'Please select any vehicle';
  if (![...unitData, 'is_driver_card' as const].some(name => data[name]))
    return 'Please select any data type';
  if (dueDate && end && startOfDay(dueDate) < startOfDay(end))
    return 'Due date must be greater then or equal to the activity end date';
  return undefined;
}

export const orderOf = (form: ScheduleForm, company_name: string | undefined): TachoScheduleOrder => ({
  company_name,
  registration_number: form.vehicles,
  is_tacho: Number(form.data.is_tacho),
  is_activities: Number(form.data.is_activities),
  is_events: Number(form.data.is_events),
  is_technical: Number(form.data.is_technical),
  is_driver_card: Number(form.data.is_driver_card),
  download_period: form.period,
  activity_start_date: formatDateToYMD(form.start),
  activity_end_date: formatDateToYMD(form.end),
  due_date: formatDateToYMD(form.dueDate),
  due_time: form.dueTime,
  is_urgent: Number(form.isUrgent),
});
