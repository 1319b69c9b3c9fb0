import { tz } from '@date-fns/tz';
import { addDays, addMinutes, format } from 'date-fns';

/** The companies' days are London's, wherever the stand-in runs. */
const london = tz('Europe/London');

export type Clock = { now: () => Date };

/** The real time, or a time that runs on from `start`, for trials on a certain date. */
export function createClock(start?: Date): Clock {
  const shift = start ? start.getTime() - Date.now() : 0;
  return { now: () => new Date(Date.now() + shift) };
}

const patterns = {
  /** 2025-03-05 */
  day: 'yyyy-MM-dd',
  /** 2025-03-05 06:12:40 */
  stamp: 'yyyy-MM-dd HH:mm:ss',
  /** 05/03/2025 */
  slashed: 'dd/MM/yyyy',
  /** 05-03-2025 */
  dashed: 'dd-MM-yyyy',
  /** 05-Mar-2025 */
  shown: 'dd-MMM-yyyy',
  /** 05-Mar-2025 06:12 */
  shownTime: 'dd-MMM-yyyy HH:mm',
  /** 2025.03.05 */
  dotted: 'yyyy.MM.dd',
};

export const write = (date: Date, pattern: keyof typeof patterns) =>
  format(date, patterns[pattern], { in: london });

/** The moment at which it is `time` in London, some days after today, or before if negative. */
export function dayAt(clock: Clock, days: number, time = '09:00'): Date {
  const [hours, minutes] = time.split(':').map(Number);
  const day = addDays(london(clock.now()), days);
  day.setHours(hours, minutes, 0, 0);
  return new Date(day.getTime());
}

export const minutesAgo = (clock: Clock, minutes: number) => addMinutes(clock.now(), -minutes);

/** Reads a day in any form that the app sends ("05/03/2025", "5-03-2025", "2025-03-5"), and gives "2025-03-05". */
export function readDay(text: string | undefined): string | undefined {
  const parts = text?.match(/\d+/g);
  if (parts?.length !== 3) return undefined;
  const [year, month, day] = parts[0].length === 4 ? parts : parts.reverse();
  return `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
}

/** Whether a moment lies within these days. A missing end doesn't limit it. */
export function withinDays(moment: Date, from: string | undefined, to: string | undefined): boolean {
  const day = write(moment, 'day');
  const [first, last] = [readDay(from), readDay(to)];
  return (!first || day >= first) && (!last || day <= last);
}
