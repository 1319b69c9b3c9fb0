import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { UserRole } from '@/constants/userRoles';
import { openSocket } from '@/platform/sockets';
import { WebPage, type WebPageHandle, type WebPageProps } from '@/platform/WebPage';
import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import type { AccountUser } from '@/records/account';
import type { VehicleWithMapData } from '@/records/vehicle';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';
import type { TripHistoryRow } from '@/records/trip';

import { AssetDetailModal } from './index';

jest.mock('@gorhom/bottom-sheet', () => require('../testing/fakeBottomSheet'));
jest.mock('react-native-reanimated', () => require('../testing/fakeReanimated'));
jest.mock('@/platform/WebPage', () => ({ WebPage: jest.fn(() => null) }));
jest.mock('@/platform/FleetMap', () => ({ FleetMap: 'FleetMap' }));
jest.mock('@/platform/sockets', () => ({ openSocket: jest.fn() }));

jest.useFakeTimers({ now: new Date(2025, 10, 14, 9) });

const backEnd = fakeNetwork(apiInstance);
backEnd.answer = () => ({ body: { status: 200, data: { vehicle: { type: 'HGV', vin: 'XLR1' } } } });

/** Requests to the telematics API, which the test answers. */
const asked: {
  path: string;
  body: Record<string, unknown>;
  answer: (data: unknown, status?: number) => Promise<void>;
}[] = [];
jest.spyOn(globalThis, 'fetch').mockImplementation(
  (address, options) =>
    new Promise(resolve =>
      asked.push({
        path: new URL(String(address)).pathname,
        body: JSON.parse(String(options?.body)),
        answer: (data, status = 200) =>
          act(async () => resolve(new Response(JSON.stringify({ data }), { status }))),
      }),
    ),
);
const trips = () => asked.filter(({ path }) => path.endsWith('/gps/list_by_vehicle'));
const points = (...odometers: number[]): { data: TripHistoryRow[] } => ({
  data: odometers.map(odometer_value => ({ odometer_value })),
});

const lorry: VehicleWithMapData = {
  id: 5,
  vehicle_number: 'AB 12/CDE',
  last_location: {
    speed: 62.9,
    tacho_odometer_value: 4100,
    tacho_driver1_name: 'Tom',
    tacho_driver1_surname: 'Hartley',
    tacho_fuel_level: 45,
    tacho_fuel_rate: 0,
  },
};
const manager = (gps_data: number): Partial<AccountUser> => ({
  role: UserRole.Signatory,
  signatory: { id: 1, client: { id: 7, gps_data } },
});

let report: (position: object) => void;
jest.mocked(openSocket).mockReturnValue({
  on: (_, listener) => (report = listener as typeof report),
  emit: jest.fn(),
  emitWithRetry: jest.fn(),
  close: jest.fn(),
});

async function open(user = manager(1), params: object = {}) {
  asked.length = 0;
  store.dispatch(setActiveUserData(account(1, user)));
  render(
    <Provider store={store}>
      <AssetDetailModal route={{ params: { item: lorry, ...params } }} />
    </Provider>,
  );
  await act(async () => undefined);
}
const page = (): WebPageProps => jest.mocked(WebPage).mock.lastCall![0];
const turnPageTo = (day: string) =>
  act(async () => {
    page().onLoadStart?.(`https://maps.test/halwa/7/AB12CDE/${day}`);
    page().onLoadEnd?.();
  });
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;

test('today’s cards tell what is known of the vehicle and its driver', async () => {
  await open();
  await asked[0].answer({ IMEI: '35', tacho_driver_1_name: 'Tom' });
  expect(['62 mph', '4100km', 'Tom Hartley', '45 %', 'HGV', 'XLR1'].map(isShown)).not.toContain(false);
  expect([isShown('Driver Stats (Estimated)'), isShown(/Fuel Rate/)]).toEqual([true, false]);
  expect(trips()).toEqual([]);
});

test('without GPS data only the tracker’s own reports are shown', async () => {
  await open(manager(0));
  await asked[0].answer({ IMEI: '35', tacho_driver_1_name: 'Tom' });
  expect([isShown('0 mph'), isShown('Not Found'), isShown('HGV')]).toEqual([true, true, false]);
  expect(isShown('Driver Stats (Estimated)')).toBe(false);

  act(() => report({ restricted: '1', speed: 50, tacho_odometer_value: 1 }));
  expect(isShown('0 mph')).toBe(true);
  act(() => report({ restricted: 0, speed: 200, tacho_odometer_value: 4101 }));
  expect([isShown('124 mph'), isShown('4101km')]).toEqual([true, true]);
});

test('a request that never ends covers the screen for half a minute only', async () => {
  await open();
  expect(isShown('Please wait...')).toBe(true);
  act(() => jest.advanceTimersByTime(30_000));
  expect(isShown('Please wait...')).toBe(false);
});

test('the map is that of the user’s company, and what its address is made of can’t change where it leads', async () => {
  await open({ role: UserRole.Guest, user_client: { id: 9 } });
  expect(page().address).toMatch(/\/vehicle-map-history-mobile\/halwa\/9\/AB%2012%2FCDE\/14-11-2025$/);
  screen.unmount();
  await open(manager(1), { isLive: true, isHideDate: true });
  expect(page().address).toMatch(/\/location-live-tracking-mobile\/kheer\/7\/AB%2012%2FCDE$/);
  expect(screen.queryByLabelText(/^Day,/)).toBeNull();
});

test('the trips are those of the day that the page was turned to, whatever answers late', async () => {
  await open();
  await turnPageTo('Invalid date');
  expect(trips()).toEqual([]);

  await turnPageTo('12-Nov-2025');
  await turnPageTo('9-Nov-2025');
  expect(trips().map(({ body }) => body.start_date)).toEqual(['2025-11-12', '2025-11-09']);
  await trips()[1].answer(points(900));
  await trips()[0].answer(points(1200));
  expect([isShown('900'), isShown('1200')]).toEqual([true, false]);
});

test('trips that could not be loaded don’t pass for a day without any', async () => {
  await open();
  await turnPageTo('12-Nov-2025');
  await trips()[0].answer(null, 500);
  expect([isShown(/^No trip history/), isShown('The trip history could not be loaded')]).toEqual([
    false,
    true,
  ]);
  await act(async () => fireEvent.press(screen.getByText('Refresh')));
  await trips()[1].answer(points(900));
  expect(isShown('900')).toBe(true);
});

test('a day picked moves the page too, which may have been turned elsewhere', async () => {
  await open();
  const handle = { reload: jest.fn(), runScript: jest.fn(), postMessage: jest.fn() } satisfies WebPageHandle;
  (page().ref as React.RefObject<WebPageHandle>).current = handle;

  // The page never loads in a test: its cover disappears after this time.
  act(() => jest.advanceTimersByTime(30_000));
  fireEvent.press(screen.getByLabelText('Day, 14-11-2025'));
  const picker = screen.UNSAFE_getByProps({ mode: 'date', display: 'spinner' });
  act(() => void picker.props.onValueChange({}, new Date(2025, 10, 13)));
  await act(async () => fireEvent.press(screen.getByText('Confirm')));

  expect(handle.reload).toHaveBeenCalled();
  expect(handle.runScript).toHaveBeenCalledWith(
    expect.stringMatching(/^window\.location\.href = "http.*\/AB%2012%2FCDE\/2025-11-13"$/),
  );
  expect(page().address).toMatch(/13-11-2025$/);
});

test('a page that isn’t there gives way to the map of the fleet', async () => {
  await open();
  act(() => page().onTitle?.('Not Found'));
  expect(screen.UNSAFE_queryByType('FleetMap' as never)).not.toBeNull();
  expect(isShown('Please wait...')).toBe(false);
});
