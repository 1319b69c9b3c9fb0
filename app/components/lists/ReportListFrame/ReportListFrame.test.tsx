import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { RefreshControl } from '@/platform/RefreshControl';
import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { ReportListFrame, type PickerName } from './';

const network = fakeNetwork(apiInstance);
network.answer = ({ line }) => ({
  body: {
    data: line.includes('form_dropdown')
      ? { forms: [{ id: 5, name: 'Lorry Checks' }] }
      : [{ id: 7, vehicle_number: 'AB12 CDE' }],
  },
});

type Frame = Partial<Parameters<typeof ReportListFrame>[0]>;
const load = jest.fn(async (page: number, filters: object) => ({ data: [{ id: page }], last_page: 1 }));
const drawRow = () => <Text>report</Text>;

async function openList(pickers: PickerName[], frame: Frame = {}) {
  load.mockClear();
  render(
    <Provider store={store}>
      <ReportListFrame title="Reports" load={load} pickers={pickers} renderRow={drawRow} {...frame} />
    </Provider>,
  );
  await act(async () => undefined);
}
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const isOffered = (name: string) => screen.queryByRole('button', { name }) !== null;
const lastFilters = () => load.mock.lastCall?.[1];

async function pickToday() {
  await press(/^Dates/);
  await press('Today');
  await press('Done');
}
async function pick(picker: string, option: string) {
  await press(picker);
  await press(option);
}

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-03-05T09:00:00Z') }));
afterEach(() => jest.useRealTimers());

test('only a company has drivers to choose from', async () => {
  const asked = () =>
    network.sent.filter(({ line }) => line.includes('drivers-dropdown')).map(({ line }) => line);
  await openList(['driver']);
  expect(asked()).toEqual([]);

  const manager = account(1, { signatory: { id: 1, client: { id: 3 } } });
  await act(async () => void store.dispatch(setActiveUserData(manager)));
  expect(asked()).toEqual(['POST /drivers-dropdown?client_id=3']);
});

test('a vehicle counts at once, a check type and days once they are submitted', async () => {
  await openList(['vehicle', 'checkType']);
  await press('Filters');
  await pick('Select Vehicle', 'AB12 CDE');
  await pick('Select Check Type', 'Lorry Checks');
  await pickToday();
  expect(load).toHaveBeenCalledTimes(1);

  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  expect(lastFilters()).toMatchObject({ vehicle_id: 7 });
  expect(lastFilters()).not.toHaveProperty('stage');
  expect(lastFilters()).not.toHaveProperty('start_date');

  await press('Submit');
  const today = '05/03/2025';
  expect(lastFilters()).toMatchObject({
    vehicle_id: 7,
    stage: 'Lorry Checks',
    start_date: today,
    end_date: today,
  });

  await press('Clear');
  expect(lastFilters()).toEqual({});
  expect(isOffered('Clear')).toBe(false);
});

test.each<[Frame['clearsFrom'], days: boolean, vehicle: boolean, submitted: boolean]>([
  ['choice', true, true, true],
  ['filter', false, true, true],
  ['dates', false, false, true],
])(
  '"Clear" counting from the %s shows after: days %s, vehicle %s, submit %s',
  async (clearsFrom, ...shown) => {
    await openList(['vehicle'], { clearsFrom });
    const closeCard = () => act(async () => void fireEvent(screen.getByText('Submit'), 'requestClose'));
    const seen: boolean[] = [];

    await press('Filters');
    await pickToday();
    await closeCard();
    seen.push(isOffered('Clear'));

    await press('Filters');
    await pick('Select Vehicle', 'AB12 CDE');
    await closeCard();
    seen.push(isOffered('Clear'));

    await press('Filters');
    await press('Submit');
    seen.push(isOffered('Clear'));
    expect(seen).toEqual(shown);
  },
);
