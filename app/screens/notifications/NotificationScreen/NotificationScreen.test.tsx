import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { navigate } from '@/navigation/navigationRef';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import type { SystemNotification } from '@/records/notification';

import { NotificationScreen } from '.';

jest.mock('@/navigation/navigationRef', () => ({
  ...jest.requireActual('@/navigation/navigationRef'),
  navigate: jest.fn(),
}));

const network = fakeNetwork(apiInstance);

const tom = { full_name: 'Tom Hartley', profile_picture: 'tom.png', user_role: 'driver' };
const support = { full_name: 'Priya Shah', user_role: 'tech_support' };

type Told = Omit<Partial<SystemNotification>, 'user'> & { user?: object };
const told = (notification: Told) => ({
  id: 7,
  type: 'ticket_created',
  type_id: 12,
  created_by: 9,
  read_status: 0,
  notification_date: '2024-03-05T10:00:00.000000Z',
  user: tom,
  ...notification,
});

async function open(notifications: Told[], markAll: FakeAnswer = { body: {} }) {
  const page = { data: notifications.map(told), current_page: 1, last_page: 1 };
  network.answer = ({ line }) =>
    line.includes('read_all') ? markAll : { body: { ...page, unread_notifications: notifications.length } };
  render(<NotificationScreen />);
  await settle();
  network.sent = [];
}
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
async function press(name: string | RegExp, role: 'button' | 'checkbox' = 'button') {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}
const sent = () => network.sent.map(({ line }) => line);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(navigate).mockClear();
});

test.each<[string, Told, from: string, title: string]>([
  ['a person', { text: 'Brake light out' }, 'Tom Hartley', 'Brake light out'],
  ['the support', { text: 'Solved', user: support }, 'Tech Support', 'Solved'],
  ['a ticket', { type: 'ticket_comments', ticket_no: 'T-12', text: 'Any news?' }, 'T-12 Chat', 'Any news?'],
  [
    'a live chat',
    { type: 'live_chat', text: 'Priya: call 9:30, gate 2:1', user: support },
    'Live Chat',
    'Tech Support: call 9:30, gate 2:1',
  ],
  ['a chat without a name', { type: 'road_accident_chat', text: 'Photo' }, 'Road Accident Chat', 'Photo'],
])('what %s writes', async (_, notification, from, title) => {
  await open([notification]);
  screen.getByText(from);
  screen.getByText(title);
  screen.getByText('05-Mar-2024');
});

test.each<[Told, target: unknown[]]>([
  [{ type: 'signed_tbt' }, ['TbtDetailScreen', { item: { document_id: '12-9', id: '12-9' } }]],
  [{ type: 'document_assigned' }, ['TbtDetailScreen', { item: { document_id: 12, id: 12 } }]],
  [
    { type: 'induction_pack_signed' },
    ['InductionFormViewerScreen', { id: 12, userIdParam: 9, is_hide_signed: false }],
  ],
])('a tap on %j opens its record and marks it as read', async (notification, target) => {
  await open([{ ...notification, text: 'Look' }]);
  screen.getByLabelText('Unread');
  fireEvent.press(screen.getByText('Look'));
  await settle();
  expect(jest.mocked(navigate).mock.calls).toEqual([target]);
  expect(sent()).toEqual(['GET /update_notification_status?id=7']);
  expect(screen.queryByLabelText('Unread')).toBeNull();
});

test.each<[string, FakeAnswer, reloads: boolean]>([
  ['done', { body: { status: 200 } }, true],
  ['refused', { status: 500, body: {} }, false],
])('marking all as read, %s', async (_, answer, reloads) => {
  await open([{ text: 'One' }, { id: 8, text: 'Two' }], answer);
  await press('Filters');
  await press('Mark as read all 2 notifications', 'checkbox');
  await press('Mark all as read');
  expect(sent()).toEqual([
    'GET /read_all_notification_status',
    ...(reloads ? ['GET /system_notifications?page=1&'] : []),
  ]);
  expect(screen.queryByText('Mark all notifications as read')).toBeNull();
  screen.getByText('Two');
  // After a refusal the panel stays open for another try.
  screen.getByRole('button', { name: reloads ? 'Filters' : 'Close filters' });
  expect(screen.queryByRole('checkbox', { name: /^Mark as read all/, checked: true })).toBeNull();
});

test('what came overnight is there in the morning, although the app stayed open', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await open([{ text: 'One' }]);
  const tell = (state: 'background' | 'active') => listen.mock.calls.forEach(([, follow]) => follow(state));
  tell('background');
  jest.setSystemTime(Date.now() + 8 * 3_600_000);
  act(() => tell('active'));
  await settle();
  expect(sent()).toEqual(['GET /system_notifications?page=1&']);
});
