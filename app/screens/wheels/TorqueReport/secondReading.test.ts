import { navigate } from '@/navigation';
import type { TorqueReportRecord } from '@/records/reports';

import { openSecondReading, secondReadingText } from './secondReading';

jest.mock('@/navigation', () => ({ ...jest.requireActual('@/navigation'), navigate: jest.fn() }));

const now = new Date('2025-03-05T09:00:00Z').getTime();
beforeEach(() => jest.useFakeTimers({ now }));

const minutesAgo = (minutes: number) => new Date(now - minutes * 60_000).toISOString();

test.each([
  [10, 'Wait 20 minutes'],
  [10.5, 'Wait 19 minutes'],
  [29.5, 'Wait 0 minutes'],
  [30, 'Wait 0 minutes'],
  [30.01, 'Next Torque'],
  [-5, 'Wait 35 minutes'],
])('%s minutes after the first reading: %s', (minutes, text) => {
  expect(secondReadingText({ id: 1, has_child: 'N', updated_at: minutesAgo(minutes) })).toBe(text);
});

test('a moment of summer without its time zone is one of UTC', () => {
  jest.setSystemTime(new Date('2025-07-05T09:00:00Z'));
  const report = { id: 1, has_child: 'N', updated_at: '2025-07-05 08:50:00' };
  expect(secondReadingText(report)).toBe('Wait 20 minutes');
});

test('a date that can’t be read holds nobody up, and a third reading is never offered', () => {
  expect(secondReadingText({ id: 1, has_child: 'N', updated_at: 'yesterday' })).toBe('Next Torque');
  expect(secondReadingText({ id: 1, has_child: 'Y', updated_at: minutesAgo(90) })).toBeUndefined();
});

const trailer = 'TorqueWheelPlanDetail';
const vehicle = 'TorqueVehicleTyreReadingScreen';
test.each<[TorqueReportRecord['have_trailer'], string]>([
  [1, trailer],
  ['1', trailer],
  [true, trailer],
  [0, vehicle],
  ['0', vehicle],
  [undefined, vehicle],
])('a report with have_trailer %p is continued on %s', (have_trailer, route) => {
  openSecondReading({ id: 1, have_trailer, vehicle: { id: 2, vehicle_number: 'AB12 CDE' } });
  expect(navigate).toHaveBeenLastCalledWith(route, expect.objectContaining({ parent_id: 1 }));
});
