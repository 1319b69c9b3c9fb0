import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { NotToGoVehicles } from '.';

jest.mock('@/navigation', () => ({ ...jest.requireActual('@/navigation'), navigate: jest.fn() }));

const network = fakeNetwork(apiInstance);
const askedTorque = () => network.sent.filter(({ line }) => line.startsWith('GET /torque-reports')).length;

/**
 * Opens the home of a manager whose company has these alerts and torque reports. A number is the HTTP status that refuses
 * the alerts.
 */
async function comeHome(alerts: object | number, ...secondReadings: string[]) {
  network.sent = [];
  jest.mocked(showAlert).mockClear();
  const reports = { data: secondReadings.map((has_child, id) => ({ id, has_child })) };
  network.answer = ({ line }) => {
    if (line.startsWith('GET /torque-reports')) return { body: { status: 200, data: { reports } } };
    return { body: typeof alerts === 'number' ? { status: alerts } : { status: 200, data: alerts } };
  };
  store.dispatch(setActiveUserData(account(21)));
  render(<NotToGoVehicles />);
  await act(async () => undefined);
}

test('alerts stand in their groups; once they are read, the missing second torque reading is', async () => {
  const fuel = { vehicle: 'AB12 CDE', last_fuel_level: '80%', current_fuel_level: '55%' };
  await comeHome({ fuel_notes: { 0: fuel, 2: { vehicle: 'CD34 EFG' } }, not_to_go: null }, 'Y', 'N');

  expect(screen.getByText('Fuel Notes')).toBeTruthy();
  expect(screen.getByText('Not To Go')).toBeTruthy();
  expect(screen.getAllByText('Vehicle:')).toHaveLength(2);
  expect(screen.getByText('Current Fuel Level:')).toBeTruthy();
  expect(screen.getByText('55%')).toBeTruthy();
  expect(screen.queryByText('Mot:')).toBeNull();
  expect(askedTorque()).toBe(0);

  await act(async () => fireEvent.press(screen.getByText('Ok')));
  expect(screen.queryByText('Fuel Notes')).toBeNull();
  const [title, , buttons] = jest.mocked(showAlert).mock.calls[0];
  expect(title).toBe('Second Torque');
  await act(async () => buttons?.find(({ text }) => text === 'Add Now')?.onPress?.());
  expect(navigate).toHaveBeenCalledWith(screens.main.torqueReport);
});

test.each([
  ['no alerts: the second torque reading is asked for at once', {}, ['N'], 1, 1],
  ['every torque reading has its second', {}, ['Y', 'Y'], 1, 0],
  ['the alerts are refused', 500, ['N'], 0, 0],
])('%s', async (_, alerts, secondReadings, asked, alerted) => {
  await comeHome(alerts, ...secondReadings);
  expect(screen.queryByText('Ok')).toBeNull();
  expect([askedTorque(), jest.mocked(showAlert).mock.calls.length]).toEqual([asked, alerted]);
});

test('the back action closes the alerts, and asks nothing more', async () => {
  await comeHome({ mot: [{ vehicle: 'AB12 CDE' }] }, 'N');
  await act(async () => fireEvent(screen.getByText('Mot'), 'requestClose'));
  expect(screen.queryByText('Mot')).toBeNull();
  expect(askedTorque()).toBe(0);
});
