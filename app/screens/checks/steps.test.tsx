import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

import { ScreenTypes } from '@/constants/screenTypes';
import { navigate } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import type { CheckForm } from '@/records/checks';
import { setReportFormCompletedStatus, setVehicleId } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { OdoMeterReadingFormScreen } from './OdoMeterReadingFormScreen';
import { SelectShiftCard } from './SelectVehicleFormScreen/SelectShiftCard';

jest.mock('@/platform/camera', () => ({}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ addListener: () => () => undefined }),
}));
jest.mock('@/navigation', () => ({ ...jest.requireActual('@/navigation'), navigate: jest.fn() }));

const show = (element: ReactElement) => render(<Provider store={store}>{element}</Provider>);
const openedRoute = () => jest.mocked(navigate).mock.lastCall?.[0];
const isCheckOpen = () => !store.getState().vehicleChecks.isReportFormCompleted;

const choose = (form: Partial<CheckForm>) => {
  show(<SelectShiftCard item={{ id: 5, client_id: 3, name: 'Start', ...form }} vehicleId="7" />);
  fireEvent.press(screen.getByText('Start'));
};

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setVehicleId('7'));
  store.dispatch(setReportFormCompletedStatus(true));
});

test.each<[string, Partial<CheckForm>, string]>([
  ['asks for the odometer', { odometer_reading_required: 1 }, 'OdoMeterReadingFormScreen'],
  ['may have a trailer', { odometer_reading_required: 0, is_trailer: 'Y' }, 'OdoMeterReadingFormScreen'],
  ['asks for levels', { is_trailer: 'N', fuel_levels_required: 1 }, 'AdBlueAndFuelLevelScreen'],
  ['asks its questions at once', { is_trailer: 'N', bk_fuel_levels_required: 1 }, 'ReportFormScreen'],
])('a form that %s leads there', (_, form, route) => {
  choose({ ...form, questions: [{ id: 13, additional: 1, vehicles: [8] }] });
  expect(openedRoute()).toBe(route);
  expect(isCheckOpen()).toBe(route === 'ReportFormScreen');
  expect(store.getState().vehicleChecks.reportFormActiveData).toMatchObject({ id: 5, questions: [] });
});

test('where only the trailer is asked for, no odometer reading is missed', () => {
  choose({ odometer_reading_required: 0, is_trailer: 'Y' });
  show(<OdoMeterReadingFormScreen route={{}} />);
  expect(screen.queryByText('Odometer Reading')).toBeNull();

  fireEvent.press(screen.getByText('Yes'));
  fireEvent.press(screen.getByText('Start Report Form'));
  expect(isCheckOpen()).toBe(false);

  fireEvent.changeText(screen.getByPlaceholderText('Trailer Number'), 'TR55');
  fireEvent.press(screen.getByText('Start Report Form'));
  expect(openedRoute()).toBe('ReportFormScreen');
  expect(showAlert).not.toHaveBeenCalled();
  expect(store.getState().vehicleChecks.vehicleDefectReportFormData).toMatchObject({
    odometer_reading: 0,
    trailer_no: 'TR55',
    is_trailer: 'Y',
    trailer_image: null,
  });
});

test('an instant report that opens there again keeps its vehicle', () => {
  show(<OdoMeterReadingFormScreen route={{ params: { screenType: ScreenTypes.InstantDDR } }} />);
  fireEvent.press(screen.getByText('Next'));
  expect(store.getState().vehicleChecks.instantDDR).toMatchObject({ vehicle_id: '7' });
});
