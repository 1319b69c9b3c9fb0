import { act, renderHook } from '@testing-library/react-native';

import { showAlert } from '@/platform/dialogs';
import { getLatLong } from '@/platform/location';
import { apiInstance } from '@/services/api/apiInstance';
import type { TrackingRow } from '@/services/driverService';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';

import { useClock } from './useClock';
import { useTimer } from './useTimer';

jest.mock('@/platform/location', () => ({ getLatLong: jest.fn(async () => ({ lat: 53.8, lng: -1.5 })) }));

const network = fakeNetwork(apiInstance);
const now = new Date('2025-07-05T09:00:00');
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const answerWith = (rows: TrackingRow[], clock: FakeAnswer = { body: { status: 200 } }) => {
  network.answer = ({ line }) => (line.includes('tracking-list') ? { body: { data: rows } } : clock);
};

async function openClock() {
  const { result } = renderHook(() => useClock(5, 'Tom Hartley'));
  await act(async () => undefined);
  return result;
}

const six = '2025-07-05 06:00:00';
const clockedInAtSix = { check_in_time: six, check_out_time: null };

test.each<[string, TrackingRow[], Date | undefined]>([
  ['no day yet', [], undefined],
  ['a running day', [clockedInAtSix], new Date(six)],
  ['a running day, written otherwise', [{ check_in_time: '2025-07-05T06:00:00.000Z' }], new Date(six)],
  ['a running day of unknown form', [{ check_in_time: '6 am' }], now],
  ['a finished day before another', [{ check_in_time: six, check_out_time: six }, clockedInAtSix], undefined],
  ['a day without a beginning', [{ check_in_time: null }], undefined],
])('with %s the clock stands as the server says', async (_, rows, since) => {
  answerWith(rows);
  expect((await openClock()).current).toMatchObject({ clockedInAt: since?.getTime(), isReading: false });
});

test.each<[string, FakeAnswer, boolean]>([
  ['accepted', { body: { status: 200 } }, true],
  ['refused for being clocked in', { status: 400, body: { success: true } }, true],
  ['refused', { status: 400, body: { success: false } }, false],
  ['unanswered', 'no answer', false],
])('after a clock-in that is %s', async (_, answer, isClockedIn) => {
  answerWith([], answer);
  const clock = await openClock();
  await act(() => clock.current.clockIn({ lat: 53.8, lng: -1.5 }));
  expect(clock.current.isClockingIn).toBe(false);
  expect(clock.current.clockedInAt).toBe(isClockedIn ? now.getTime() : undefined);
});

test.each<[string, FakeAnswer, boolean, boolean]>([
  ['accepted', { body: { status: 200 } }, false, false],
  ['refused', { status: 400, body: {} }, true, true],
])('after a clock-out that is %s', async (_, answer, isClockedIn, isAskingToClockOut) => {
  answerWith([clockedInAtSix], answer);
  const clock = await openClock();
  act(() => clock.current.setIsAskingToClockOut(true));
  await act(() => clock.current.clockOut());
  expect(clock.current).toMatchObject({ isAskingToClockOut, isClockingOut: false });
  expect(clock.current.clockedInAt !== undefined).toBe(isClockedIn);
});

test('nobody clocks out without a position', async () => {
  jest.mocked(getLatLong).mockRejectedValueOnce(false);
  answerWith([clockedInAtSix]);
  const clock = await openClock();
  await act(() => clock.current.clockOut());
  expect(clock.current).toMatchObject({ clockedInAt: new Date(six).getTime(), isAskingToClockOut: false });
  expect(showAlert).toHaveBeenCalledWith('Alert', expect.stringContaining('Location permission'));
});

test.each([
  [0, '00:00:00'],
  [-60, '00:00:00'],
  [3 * 3600 + 4 * 60 + 5, '03:04:05'],
  [100 * 3600 - 1, '99:59:59'],
  [100 * 3600, '100:00:00'],
])('%d seconds read %s', (seconds, text) => {
  expect(renderHook(() => useTimer(now.getTime() - seconds * 1000)).result.current).toBe(text);
});
