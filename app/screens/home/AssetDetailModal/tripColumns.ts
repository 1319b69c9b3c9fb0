import { colors } from '@/theme';
import { formatDateToCustomFormat } from '@/utils/dates';
import type { TripHistoryRow } from '@/records/trip';

type TripCell = { text: string; color?: string; unit?: string };

type Column = {
  heading: string;
  /** Percent of the window's width. */
  width: number;
  cellOf: (row: TripHistoryRow) => TripCell;
};

type Value = string | number | null | undefined;

const missing: TripCell = { text: '--', color: colors.textGrey };
const known = (value: Value, otherwise = missing): TripCell =>
  value == null || value === '' ? otherwise : { text: String(value) };

/** "07-Mar-2025 14:05:09" for "2025-03-07 14:05:09". Other texts stay as they are. */
function formatDateTime(text: string): string {
  const [, time] = /^\S{10}( \d\d:\d\d:\d\d)$/.exec(text) ?? [];
  const day = time && formatDateToCustomFormat(text);
  return day ? day + time : text;
}

const states = new Map<Value, string>([
  ['0', 'Rest'],
  ['1', 'Driver Available'],
  ['2', 'Work'],
  ['3', 'Drive'],
  ['4', '-'],
  ['5', 'Not Available'],
]);

/** What the driver was doing, by the tachograph's code. */
const getDriverStateText = (state: Value) => states.get(state) ?? '--';

const whenOn = (flag: Value, text: string, color: string) => (flag === 1 ? { text, color } : missing);

export const tripColumns: Column[] = [
  { heading: 'Date & Time', width: 25, cellOf: ({ dateTime = '' }) => ({ text: formatDateTime(dateTime) }) },
  { heading: 'Speed', width: 12, cellOf: ({ speed }) => ({ ...known(speed, { text: '0' }), unit: 'mph' }) },
  { heading: 'Odometer', width: 18, cellOf: ({ odometer_value }) => known(odometer_value) },
  {
    heading: 'Driver',
    width: 20,
    cellOf: ({ driver_1_name, driver_1_surname }) =>
      known([driver_1_name, driver_1_surname].filter(Boolean).join(' ').trim()),
  },
  {
    heading: 'Status',
    width: 15,
    cellOf: ({ driver1_working_state }) => ({ text: getDriverStateText(driver1_working_state) }),
  },
  {
    heading: 'Fuel',
    width: 22,
    cellOf: ({ fuel_level }) => known(fuel_level, { text: 'FMS Not Enabled', color: colors.textGrey }),
  },
  { heading: 'Ignition', width: 14, cellOf: ({ ignition }) => whenOn(ignition, 'ON', colors.lightGreen) },
  { heading: 'Movement', width: 16, cellOf: ({ movement }) => whenOn(movement, 'MOVING', colors.blue) },
];
