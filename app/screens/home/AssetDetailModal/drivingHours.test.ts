import { colors } from '@/theme';

import {
  convertMinutesToHoursAndMinutes,
  convertTimeToPercentage,
  formatTime24to12WithoutSeconds,
  hoursBars,
  type VehicleTachoRecord,
} from './drivingHours';

test.each([
  [0, '00:00'],
  [75, '01:15'],
  ['600', '10:00'],
  [8640, '144:00'],
  [null, '00:00'],
  [-5, ''],
  ['n/a', ''],
  [undefined, ''],
])('%p minutes are written "%s"', (minutes, text) => {
  expect(convertMinutesToHoursAndMinutes(minutes)).toBe(text);
});

test.each([
  ['00:05', '12:05 AM'],
  ['12:30', '12:30 PM'],
  ['13:07:59', '1:07 PM'],
  ['23:59', '11:59 PM'],
])('%s is %s', (time, text) => {
  expect(formatTime24to12WithoutSeconds(time)).toBe(text);
});

test.each([
  ['01:40', '4:30', 37.04],
  ['04:30', '4:30', 100],
  ['05:10', '4:30', 100],
  ['', '4:30', 0],
  ['01:00', '00:00', 0],
])('"%s" of %s is %d %%', (value, limit, percent) => {
  expect(convertTimeToPercentage(value, limit)).toBe(percent);
});

const [continuous, untilRest, daily, weekly, untilWeeklyRest] = [0, 1, 2, 3, 4];
const { lightGreen: green, errorOrange: orange, errorRed: red } = colors;

test.each<[string, VehicleTachoRecord, number, Partial<ReturnType<typeof hoursBars>[number]>]>([
  [
    'just in time',
    { tacho_driver1_continuous_driving_time: 162 },
    continuous,
    { progress: 60, color: green },
  ],
  [
    'soon due',
    { tacho_driver1_continuous_driving_time: 163 },
    continuous,
    { progress: 60.37, color: orange },
  ],
  ['nearly due', { tacho_driver1_continuous_driving_time: '203' }, continuous, { color: red }],
  [
    'over the limit',
    { tacho_driver1_continuous_driving_time: 310 },
    continuous,
    {
      progress: 100,
      color: red,
      helpText: 'You have been driving continuously for 05:10 out of the allowed 4:30 hours.',
    },
  ],
  ['not known', {}, untilRest, { progress: 0, color: green }],
  [
    'a break due at once',
    { tacho_driver1_remaining_time_until_next_break_or_rest: 5 },
    untilRest,
    { color: red, helpText: expect.stringContaining('You have 00:05 remaining') },
  ],
  [
    'a break far off',
    { tacho_driver1_remaining_time_until_next_break_or_rest: 480 },
    untilRest,
    { progress: 80, color: green },
  ],
  [
    'two long days',
    {
      tacho_driver1_current_daily_driving_time: 540,
      driver1_number_of_times_9h_daily_driving_time_exceeds: 2,
    },
    daily,
    { progress: 90, helpText: 'You have driven 09:00 today out of your daily limit of 10:00 hours.' },
  ],
  [
    'three long days',
    {
      tacho_driver1_current_daily_driving_time: 540,
      driver1_number_of_times_9h_daily_driving_time_exceeds: '3',
    },
    daily,
    { progress: 100, helpText: 'You have driven 09:00 today out of your daily limit of 09:00 hours.' },
  ],
  [
    'a week with time left',
    {
      tacho_driver1_current_weekly_driving_time: 1200,
      tacho_driver1_remaining_driving_time_of_current_week: '1200',
    },
    weekly,
    { progress: 50, helpText: 'You have driven 20:00 this week out of your weekly limit of 40:00 hours.' },
  ],
  [
    'a week without time left',
    {
      tacho_driver1_current_weekly_driving_time: 3360,
      tacho_driver1_remaining_driving_time_of_current_week: 0,
    },
    weekly,
    { progress: 100, helpText: 'You have driven 56:00 this week out of your weekly limit of 56:00 hours.' },
  ],
  [
    'a weekly rest soon due',
    { tacho_driver1_time_left_until_new_weekly_rest_period: 5616 },
    untilWeeklyRest,
    { progress: 65, color: orange, isRemaining: true },
  ],
  [
    'a weekly rest far off',
    { tacho_driver1_time_left_until_new_weekly_rest_period: 9000 },
    untilWeeklyRest,
    { progress: 100, color: green },
  ],
])('hours: %s', (_, record, bar, expected) => {
  expect(hoursBars(record)[bar]).toMatchObject(expected);
});
