import { act, render } from '@testing-library/react-native';

import { UserRole } from '@/constants/userRoles';
import type { AppWindowState } from '@/platform/appWindow';
import { toasts } from '@/platform/toasts';
import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { setActiveUserData } from '@/store/slices/authSlice';
import { connectionChange } from '@/store/slices/networkSlice';
import { setReportFormCompletedStatus, setVehiclesWithMapData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { useDashboardRefresh } from './useDashboardRefresh';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

let mockAppState: (state: AppWindowState) => void;
jest.mock('@/platform/appWindow', () => ({
  followAppState: (listener: typeof mockAppState) => {
    mockAppState = listener;
    return () => undefined;
  },
}));

// An announcement shows for some seconds.
jest.useFakeTimers();
const network = fakeNetwork(apiInstance);
network.answer = ({ line }) =>
  line.startsWith('GET /payment/alerts')
    ? { body: { data: { alert_msg: 'Invoices are late' } } }
    : { status: 500, body: {} };

function Home({ isSheetOpen }: { isSheetOpen: boolean }) {
  return useDashboardRefresh(isSheetOpen).modals;
}

const fleet = [{ id: 1, vehicle_number: 'AB12 CDE' }];

async function comeHome({
  role = UserRole.Signatory,
  isSheetOpen = false,
  isConnected = true,
  vehicles = fleet,
}) {
  network.sent = [];
  toasts.set([]);
  store.dispatch(setActiveUserData(account(1, { role })));
  store.dispatch(connectionChange(isConnected));
  store.dispatch(setVehiclesWithMapData(vehicles));
  store.dispatch(setReportFormCompletedStatus(false));
  render(<Home isSheetOpen={isSheetOpen} />);
  await act(async () => undefined);
  await act(async () => undefined);
  return {
    asked: network.sent.map(({ line }) => line.split('?')[0]),
    isCheckOpen: !store.getState().vehicleChecks.isReportFormCompleted,
    told: toasts.get().map(toast => ('description' in toast ? toast.description : toast.text)),
  };
}

test('coming home drops an open check and asks for the fleet; a failure of that keeps no announcement back', async () => {
  expect(await comeHome({})).toEqual({
    asked: ['GET /get-user-data', 'GET /v2/vehicles', 'GET /payment/alerts'],
    isCheckOpen: false,
    told: ['Invoices are late'],
  });
});

test('only managers of the company read its announcements', async () => {
  expect(await comeHome({ role: UserRole.Client })).toMatchObject({
    asked: ['GET /get-user-data', 'GET /v2/vehicles'],
    told: [],
  });
});

test.each([
  ['the list is open', { isSheetOpen: true }],
  ['there is no connection', { isConnected: false }],
])('while %s nothing is asked and nothing dropped', async (_, state) => {
  expect(await comeHome(state)).toEqual({ asked: [], isCheckOpen: true, told: [] });
});

test('an open list without vehicles is asked for again: its request may have failed', async () => {
  const { asked } = await comeHome({ isSheetOpen: true, vehicles: [] });
  expect(asked).toContain('GET /v2/vehicles');
});

test('a home without a connection asks for all of it once that is back', async () => {
  await comeHome({ isConnected: false });
  await act(async () => void store.dispatch(connectionChange(true)));
  expect(network.sent.map(({ line }) => line.split('?')[0])).toContain('GET /v2/vehicles');
});

test.each([
  [1, false],
  [60, true],
])('after %d minutes away from the app the fleet is asked for again: %s', async (minutes, isAsked) => {
  await comeHome({});
  network.sent = [];
  await act(async () => {
    mockAppState('background');
    jest.setSystemTime(Date.now() + minutes * 60_000);
    mockAppState('active');
  });
  expect(network.sent.some(({ line }) => line.startsWith('GET /v2/vehicles'))).toBe(isAsked);
});
