import { colors } from '@/theme';
import { twoDigits } from '@/utils/dates';

/** Whole minutes, as a number or text. */
type Minutes = number | string | null | undefined;

/** What the telematics API knows of a vehicle, and from its tachograph of the first driver. */
export type VehicleTachoRecord = {
  /** The tracker's number. A record without it is empty. */
  IMEI?: string;
  tacho_driver1_card_presence?: string | null;
  tacho_driver_1_name?: string | null;
  tacho_driver1_continuous_driving_time?: Minutes;
  tacho_driver1_remaining_time_until_next_break_or_rest?: Minutes;
  tacho_driver1_current_daily_driving_time?: Minutes;
  driver1_number_of_times_9h_daily_driving_time_exceeds?: number | string | null;
  tacho_driver1_current_weekly_driving_time?: Minutes;
  tacho_driver1_remaining_driving_time_of_current_week?: Minutes;
  tacho_driver1_time_left_until_new_weekly_rest_period?: Minutes;
};

/** "04:30" for 270. Empty for anything but a time. */
export function convertMinutesToHoursAndMinutes(minutes: Minutes): string {
  const total = Number(minutes);
  return total >= 0 ? `${twoDigits(Math.trunc(total / 60))}:${twoDigits(total % 60)}` : '';
}

/** "1:07 PM" for "13:07" and "13:07:20". */
export function formatTime24to12WithoutSeconds(time: string): string {
  const [hour, minute] = time.split(':').map(Number);
  return `${hour % 12 || 12}:${twoDigits(minute)} ${hour >= 12 ? 'PM' : 'AM'}`;
}

/** Minutes of "04:30"; 0 for an empty text. */
function parseTime(time: string): number {
  const [hours, ...minutes] = time.split(':').map(Number);
  return minutes.reduce((sum, part) => sum + part, hours * 60);
}

/** Percent of the limit with two decimals, and never more than 100. */
export function convertTimeToPercentage(value: string, limit: string): number {
  const [used, allowed] = [parseTime(value), parseTime(limit)];
  if (used < 0 || allowed <= 0) return 0;
  return Math.min(Math.round((used / allowed) * 10000) / 100, 100);
}

/** The limit is nine hours, and ten on two days of a week. */
const dailyLimit = ({
  driver1_number_of_times_9h_daily_driving_time_exceeds: longDays,
}: VehicleTachoRecord) => (Number(longDays) > 2 ? '09:00' : '10:00');

/** The limit of this week: what was driven, and what may still be. In no week more than 56 hours. */
function weeklyLimit(record: VehicleTachoRecord): string {
  const remaining = Number(record.tacho_driver1_remaining_driving_time_of_current_week);
  const driven = Number(record.tacho_driver1_current_weekly_driving_time) || 0;
  return remaining > 0 ? convertMinutesToHoursAndMinutes(driven + remaining) : '56:00';
}

export type HoursBar = {
  title: string;
  /** In percent. */
  progress: number;
  color: string;
  /** The time runs out instead of adding up. */
  isRemaining: boolean;
  helpText: string;
};

type BarRule = {
  title: string;
  counter: keyof VehicleTachoRecord;
  limitOf: (record: VehicleTachoRecord) => string;
  isRemaining?: boolean;
  colorOf?: (progress: number, value: string) => string;
  help: (value: string, limit: string) => string;
};

/** After so many hours, the driver must take a break. */
const longestStretch = '4:30';

function usualColor(progress: number): string {
  if (progress > 75) return colors.errorRed;
  return progress > 60 ? colors.errorOrange : colors.lightGreen;
}

const rules: BarRule[] = [
  {
    title: 'Continuous driving time',
    counter: 'tacho_driver1_continuous_driving_time',
    limitOf: () => longestStretch,
    help: (value, limit) =>
      `You have been driving continuously for ${value} out of the allowed ${limit} hours.`,
  },
  {
    title: 'Time remaining until next rest',
    counter: 'tacho_driver1_remaining_time_until_next_break_or_rest',
    limitOf: dailyLimit,
    isRemaining: true,
    // Coloured like "Continuous driving time": both tell how near the break is.
    colorOf: (_, value) => usualColor(100 - convertTimeToPercentage(value, longestStretch)),
    help: (value, limit) =>
      `You have ${value} remaining before your next required rest out of the allowed ${limit} hours.`,
  },
  {
    title: 'Daily current driving time',
    counter: 'tacho_driver1_current_daily_driving_time',
    limitOf: dailyLimit,
    help: (value, limit) => `You have driven ${value} today out of your daily limit of ${limit} hours.`,
  },
  {
    title: 'Current weekly driving time',
    counter: 'tacho_driver1_current_weekly_driving_time',
    limitOf: weeklyLimit,
    help: (value, limit) => `You have driven ${value} this week out of your weekly limit of ${limit} hours.`,
  },
  {
    title: 'Time left until new weekly rest period',
    counter: 'tacho_driver1_time_left_until_new_weekly_rest_period',
    limitOf: () => '144:00',
    isRemaining: true,
    colorOf: progress => (progress > 65 ? colors.lightGreen : colors.errorOrange),
    help: value => `You have ${value} left before your next weekly rest is due out of the total 144 hours.`,
  },
];

/** The driver's hours, each beside its limit. */
export const hoursBars = (record: VehicleTachoRecord): HoursBar[] =>
  rules.map(({ title, counter, limitOf, isRemaining = false, colorOf = usualColor, help }) => {
    const [value, limit] = [convertMinutesToHoursAndMinutes(record[counter]), limitOf(record)];
    const progress = convertTimeToPercentage(value, limit);
    const color = value ? colorOf(progress, value) : colors.lightGreen;
    return { title, progress, color, isRemaining, helpText: help(value, limit) };
  });
