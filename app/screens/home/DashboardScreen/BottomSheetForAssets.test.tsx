import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { UserRole } from '@/constants/userRoles';
import { isRouteBuilt, navigate, screens } from '@/navigation';
import { account } from '@/services/testing/accounts';
import type { AccountUser } from '@/records/account';
import type { VehicleWithMapData } from '@/records/vehicle';
import { setActiveUserData } from '@/store/slices/authSlice';
import { setVehiclesWithMapData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { BottomSheetForAssets } from './BottomSheetForAssets';

jest.mock('@gorhom/bottom-sheet', () => require('../testing/fakeBottomSheet'));
jest.mock('react-native-reanimated', () => require('../testing/fakeReanimated'));
jest.mock('@/navigation', () => ({
  ...jest.requireActual('@/navigation'),
  navigate: jest.fn(),
  isRouteBuilt: jest.fn(() => true),
}));

function openSheet(user: Partial<AccountUser>, ...vehicles: VehicleWithMapData[]) {
  store.dispatch(setActiveUserData(account(1, user)));
  store.dispatch(setVehiclesWithMapData(vehicles));
  render(
    <Provider store={store}>
      <BottomSheetForAssets isLoading={false} onChange={() => undefined} />
    </Provider>,
  );
}
const lorry = (last_location: VehicleWithMapData['last_location'] = {}): VehicleWithMapData => ({
  id: 5,
  vehicle_number: 'AB12CDE',
  device_id: 4105,
  last_location,
});
const manager = (vehicle_monitoring: number): Partial<AccountUser> => ({
  role: UserRole.Signatory,
  signatory: { id: 1, client: { id: 7, vehicle_monitoring } },
});
const isShown = (text: string) => screen.queryByText(text) !== null;

test.each([
  ['both names and fuel', { tacho_driver1_surname: 'Hartley', tacho_fuel_level: '55' }, true, true],
  ['no surname, an empty tank', { tacho_fuel_level: 0 }, false, false],
])('a row tells the driver and the fuel level when they are known: %s', (_, place, hasDriver, hasFuel) => {
  openSheet(manager(0), lorry({ tacho_driver1_name: 'Tom', ...place }));
  expect([isShown('Tom Hartley'), isShown('Fuel Level'), isShown('55%')]).toEqual([
    hasDriver,
    hasFuel,
    hasFuel,
  ]);
});

test('a guest counts and sees the vehicles of their own record', () => {
  openSheet({ role: UserRole.Guest, vehicles: [{ id: 9, vehicle_number: 'GU35TXX' }] }, lorry(), lorry());
  expect(isShown('Total 1 Assets')).toBe(true);
  expect([isShown('GU35TXX'), isShown('AB12CDE')]).toEqual([true, false]);
});

test('the cameras of a vehicle are offered to companies that watch them, once their screen is there', () => {
  const cameras = () => screen.queryByLabelText('Video monitoring of AB12CDE');
  openSheet(manager(0), lorry());
  expect(cameras()).toBeNull();
  fireEvent.press(screen.getByText('AB12CDE'));
  expect(navigate).toHaveBeenLastCalledWith(screens.main.assetDetailModal, {
    item: lorry(),
  });

  screen.unmount();
  openSheet(manager(1), lorry());
  fireEvent.press(cameras()!);
  expect(navigate).toHaveBeenLastCalledWith(screens.videoListingForMonitor, { dId: 4105, vNo: 'AB12CDE' });

  screen.unmount();
  jest.mocked(isRouteBuilt).mockReturnValue(false);
  openSheet(manager(1), lorry());
  expect(cameras()).toBeNull();
});
