import { act, fireEvent, render, screen } from '@testing-library/react-native';
import axios from 'axios';
import { Provider } from 'react-redux';

import { showAlert } from '@/platform/dialogs';
import { ScreenInFront } from '@/platform/screenWindows';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { store } from '@/store/store';

import { AddVehicleModal } from '.';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({ addListener: () => () => undefined }),
}));

const government = fakeNetwork(axios as never);
const backEnd = fakeNetwork(apiInstance);
const onComplete = jest.fn();

const enquiry = {
  make: 'ALPHA',
  colour: 'WHITE',
  monthOfFirstRegistration: '2019-03',
  taxDueDate: '2025-06-01',
};
const mot = {
  model: 'T45',
  annualTestExpiryDate: '2026.05.31',
  annualTests: [{ testDate: '2025.05.30', expiryDate: '2026.05.31' }],
};
const plans = [{ id: 2, name: '6x2-Normal' }];

let history: object = mot;
const answers: Record<string, () => FakeAnswer> = {
  'GET /wheel-plans': () => ({ body: { status: 200, data: { wheel_plans: plans } } }),
  'GET /vehicle-gov-details': () => ({ body: { status: 200, data: { original: { datamot: [history] } } } }),
  'POST /v3/vehicles': () => ({ body: { data: { msg: 'Vehicle added', vehicle: { id: 99 } } } }),
};

const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const field = (label: string) => screen.getByLabelText(label);
const type = (label: string, text: string) => act(async () => void fireEvent.changeText(field(label), text));
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
const sentVehicles = () => backEnd.sent.filter(({ line }) => line === 'POST /v3/vehicles');

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  history = mot;
  government.sent = [];
  backEnd.sent = [];
  government.answer = () => ({ body: enquiry });
  backEnd.answer = ({ line }) => answers[line.split('?')[0]]();
});
afterEach(() => jest.useRealTimers());

async function open(form: { isShort?: boolean; vehicleNo?: string } = {}) {
  const screenOf = (isInFront: boolean) => (
    <Provider store={store}>
      <ScreenInFront value={isInFront}>
        <AddVehicleModal isVisible setIsVisible={jest.fn()} onComplete={onComplete} {...form} />
      </ScreenInFront>
    </Provider>
  );
  const { rerender } = render(screenOf(true));
  await settle();
  return (isInFront: boolean) => act(async () => rerender(screenOf(isInFront)));
}

test('a vehicle never gets the dates of another registration', async () => {
  await open();
  await type('Registration Number', 'ab-12 cde');
  await settle(1000);
  expect(field('Registration Number').props.value).toBe('ab12cde');
  for (const text of ['1-Jun-2025', '30-May-2025', '31-May-2026']) screen.getByText(text);

  government.answer = () => ({ status: 404, body: {} });
  await type('Registration Number', 'ab12cdf');
  expect(screen.getAllByText('--/--/----')).toHaveLength(3);
  expect(field('Make').props.value).toBe('');
  // The button is gone until the look-up is through: otherwise its answer would be missing.
  expect(screen.queryByText('Save Vehicle')).toBeNull();
  await settle(1000);
  // The government doesn't know this vehicle, so its MOT isn't asked for.
  expect(backEnd.sent.filter(({ line }) => line.startsWith('GET /vehicle-gov-details'))).toHaveLength(1);

  await press('Save Vehicle');
  expect(sentVehicles()).toMatchObject([
    {
      body: {
        registration_number: 'ab12cdf',
        make: '-',
        model: '-',
        year_of_registration: '-',
        color: '-',
        status: 'active',
        wheel_plan_id: 2,
      },
    },
  ]);
  expect(Object.keys(sentVehicles()[0].body as object)).toHaveLength(7);
  expect(onComplete).toHaveBeenCalledWith(expect.objectContaining({ data: expect.anything() }));
});

test('a look-up that failed can be tried again; one that knows nothing has nothing to try', async () => {
  const failure = 'This registration could not be looked up';
  await open();
  const failures: Record<string, FakeAnswer> = { AB12CDA: { status: 503, body: {} }, AB12CDB: 'no answer' };
  for (const [registration, answer] of Object.entries(failures)) {
    government.answer = () => answer;
    await type('Registration Number', registration);
    await settle(1000);
    screen.getByText(failure);
  }
  government.answer = () => ({ body: enquiry });
  await press('Refresh');
  await settle(1000);
  expect(screen.queryByText(failure)).toBeNull();
  screen.getByText('31-May-2026');

  government.answer = () => ({ status: 404, body: {} });
  await type('Registration Number', 'AB12CDF');
  await settle(1000);
  expect(screen.queryByText(failure)).toBeNull();
});

test('the short form keeps what was typed, and a look-up never empties it', async () => {
  history = {};
  await open({ isShort: true, vehicleNo: 'ef56ghj' });
  await type('Model', 'Own model');
  await type('Make', 'Own make');
  await settle(1000);
  expect([field('Make'), field('Model')].map(({ props }) => props.value)).toEqual(['ALPHA', 'Own model']);
  // An MOT record without a model is ignored.
  expect(screen.getAllByText('--/--/----')).toHaveLength(3);

  await type('Registration Number', 'EF56GHK');
  expect([field('Make'), field('Model')].map(({ props }) => props.value)).toEqual(['', 'Own model']);
  await settle(1000);
  await press('Submit');
  expect(sentVehicles()).toEqual([]);
});

test('an MOT that ends before it began is not saved', async () => {
  history = { ...mot, annualTests: [{ testDate: '2025.05.30', expiryDate: '2025.05.29' }] };
  await open();
  await type('Registration Number', 'AB12CDE');
  await settle(1000);
  await press('Save Vehicle');
  expect(showAlert).toHaveBeenCalledWith(
    'Invalid Date Range',
    'Next MOT should be greater than or equal to Last MOT',
  );
  expect(sentVehicles()).toEqual([]);
});

test('what was mended outlasts a notification that was tapped meanwhile', async () => {
  const bringToFront = await open();
  await type('Registration Number', 'AB12CDE');
  await settle(1000);
  await type('Make', 'BETA');
  await bringToFront(false);
  expect(screen.queryByLabelText('Make')).toBeNull();
  await bringToFront(true);
  await settle(2000);
  expect(['Registration Number', 'Make', 'Model'].map(name => field(name).props.value)).toEqual([
    'AB12CDE',
    'BETA',
    'T45',
  ]);
});
