import { addMinutes, subDays } from 'date-fns';

import type { TachoScheduleOrder } from '@/records/tachoSchedule';
import { formatDateToYMD, utcDay, utcTime } from '@/utils/dates';

/** The order of all data of the last 30 days, due in a minute, with days and times in UTC. */
export function instantSchedule(
  company_name: string | undefined,
  registration_number: string[],
  now: Date,
): TachoScheduleOrder {
  const due = addMinutes(now, 1);
  return {
    company_name,
    registration_number,
    is_tacho: 1,
    is_activities: 1,
    is_events: 1,
    is_technical: 1,
    is_driver_card: 1,
    download_period: 'once',
    activity_start_date: formatDateToYMD(subDays(utcDay(now), 30)),
    activity_end_date: formatDateToYMD(now),
    due_date: formatDateToYMD(utcDay(due)),
    due_time: utcTime(due).slice(0, 5),
    is_urgent: 1,
  };
}
