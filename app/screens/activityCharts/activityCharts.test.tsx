import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';

import type { RangeCalendar } from '@/components/inputs/RangeCalendar';
import { UserRole } from '@/constants/userRoles';
import { navigate } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import type { ActivityGraphRow } from '@/records/activityChart';
import { account } from '@/services/testing/accounts';
import { switchAccount } from '@/store/accounts';
import { store } from '@/store/store';

import { DriverActivityChart, VehicleActivityChart } from './ActivityChart';
import { DriverSelectionForActivityChart, VehicleSelectionForActivityChart } from './SelectForActivityChart';

let mockCalendar: ComponentProps<typeof RangeCalendar>;
let mockPage: string | undefined;
let mockIsFocused = true;

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => mockIsFocused, addListener: () => () => undefined }),
}));
jest.mock('@/navigation/navigationRef', () => ({
  ...jest.requireActual('@/navigation/navigationRef'),
  navigate: jest.fn(),
}));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/components/inputs/RangeCalendar', () => ({
  RangeCalendar: (props: typeof mockCalendar) => {
    mockCalendar = props;
    return null;
  },
}));
jest.mock('@/platform/WebPage', () => ({
  WebPage: ({ html }: { html: string }) => {
    mockPage = html;
    return null;
  },
}));
// Stands in for the chart library, which Jest can't load from its file.
jest.mock('@/hooks/useAnswer', () => ({ useAnswer: () => ({ answer: 'library' }) }));

type Answer = object | Promise<object>;
const answers: Record<string, Answer[]> = {};
const network = jest.spyOn(globalThis, 'fetch').mockImplementation(async address => {
  const path = Object.keys(answers).find(path => String(address).endsWith(path)) ?? '';
  return new Response(JSON.stringify(await (answers[path]?.shift() ?? {})));
});

const list = { data: { data: [{ full_name: 'Tom', cardNumber: 'DB1', vehicleRegistrationNumber: 'Tom' }] } };
const bars = (category: string): ActivityGraphRow[] => [
  { value: [0, 1, 8, category], itemStyle: { color: 'red' } },
];
const day = new Date(2024, 2, 5);

const settle = () => act(() => new Promise<void>(resolve => setTimeout(resolve, 0)));
const chooseDays = async (start = day) => {
  act(() => mockCalendar.onRangeSelect({ start, end: start }));
  await settle();
};

beforeEach(() => {
  jest.clearAllMocks();
  mockPage = undefined;
  Object.keys(answers).forEach(path => delete answers[path]);
  const user_client = { id: 7, company_name: 'Fairbeck Haulage' };
  switchAccount(account(1, { role: UserRole.Client, user_client }));
});

const driver = [DriverSelectionForActivityChart, 'V2'] as const;
const vehicle = [VehicleSelectionForActivityChart, 'V1'] as const;
const failed = ['Error', 'Failed to load data'];

test.each<[string, typeof driver | typeof vehicle, object, object, string[] | 'a chart']>([
  ['a driver', driver, { data: { T: { graph_data: bars('Work') } } }, { data: { Tom: [] } }, 'a chart'],
  ['a driver without days', driver, { data: { T: { graph_data: bars('Work') } } }, {}, failed],
  ['a driver at rest', driver, { data: { T: {} } }, { data: {} }, ['Alert', 'No records found']],
  ['a vehicle without days', vehicle, { data: { T: bars('Work') } }, {}, 'a chart'],
  ['a parked vehicle', vehicle, { data: [] }, {}, ['Error', 'No data found for selected vehicle']],
  ['a vehicle, refused', vehicle, { message: 'Server Error' }, {}, failed],
])('%s', async (_, [Selection, version], graph, days, outcome) => {
  answers['?page=1'] = [list];
  answers[`${version}/report/vehicle-activity-graph`] = [graph];
  answers['/report/all-activity'] = [days];
  render(
    <Provider store={store}>
      <Selection />
    </Provider>,
  );
  fireEvent.press(await screen.findByText('Tom'));
  await chooseDays();

  expect(jest.mocked(showAlert).mock.calls).toEqual(outcome === 'a chart' ? [] : [outcome]);
  expect(navigate).toHaveBeenCalledTimes(outcome === 'a chart' ? 1 : 0);
  for (const [, request] of network.mock.calls)
    expect(JSON.parse(String(request?.body))).toMatchObject({ company_name: 'Fairbeck Haulage' });
});

const shown = { name: 'T', apiParam: 'DB1', data: { graph_data: bars('Work') }, activityData: [] };

test('the chart of the days chosen last stays, whichever answer comes last', async () => {
  let answerFirst = (_: object) => undefined as void;
  answers['/report/vehicle-activity-graph'] = [
    new Promise<object>(resolve => (answerFirst = resolve)),
    { data: { T: bars('second') } },
  ];
  const { unmount } = render(
    <Provider store={store}>
      <VehicleActivityChart route={{ params: shown }} />
    </Provider>,
  );
  await chooseDays();
  await chooseDays();
  expect(mockPage).toContain('second');
  answerFirst({ data: { T: bars('first') } });
  await settle();
  expect(mockPage).toContain('second');

  answers['/report/vehicle-activity-graph'] = [{ data: {} }];
  act(() => mockCalendar.onRangeSelect({ start: day, end: day }));
  unmount();
  await settle();
  expect(showAlert).not.toHaveBeenCalled();
});

test('days without activity empty a driver’s chart', async () => {
  answers['/report/vehicle-activity-graph'] = [{ data: { T: { graph_data: [] } } }];
  answers['/report/all-activity'] = [{ data: {} }];
  render(
    <Provider store={store}>
      <DriverActivityChart route={{ params: shown }} />
    </Provider>,
  );
  await chooseDays();
  expect(showAlert).toHaveBeenCalledWith('Alert', 'No records found');
  expect(screen.getByText('No Data Found')).toBeTruthy();

  // No message if the user has opened another screen meanwhile.
  mockIsFocused = false;
  answers['/report/all-activity'] = [{ data: {} }];
  answers['/report/vehicle-activity-graph'] = [{ data: { T: { graph_data: [] } } }];
  await chooseDays();
  expect(showAlert).toHaveBeenCalledTimes(1);
  mockIsFocused = true;
});
