import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { showAlert } from '@/platform/dialogs';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';

import { NotificationControlCenter } from '.';

const network = fakeNetwork(apiInstance);
const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

const kind = (id: number, checked = 'checked') => ({
  id,
  name: `Kind ${id}`,
  checked,
  notification_category_id: Math.floor(id / 10),
});
const checks = (...kinds: object[]) => ({ id: 1, name: 'Checks', categories: kinds });
const documents = { id: 2, name: 'Documents', categories: [kind(21)] };

async function open(own: FakeAnswer, saved: FakeAnswer = { body: { status: 200 } }) {
  network.answer = ({ line }) => {
    if (line.startsWith('POST')) return saved;
    return line.includes('user-notification')
      ? own
      : { body: { data: [checks(kind(11), kind(12)), documents] } };
  };
  render(<NotificationControlCenter />);
  await settle();
  network.sent = [];
}
const ownChoice = { body: { data: [checks(kind(11), kind(12, 'unchecked'))] } };

async function press(role: 'switch' | 'button', name: string) {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}
const saved = () => network.sent.map(({ body }) => body);
const isOn = (name: string) => screen.getByRole('switch', { name }).props.accessibilityState.checked;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('what the user has set is saved, and nothing that was left alone', async () => {
  await open(ownChoice);
  expect([isOn('All of Checks'), isOn('Kind 12'), isOn('Kind 21')]).toEqual([false, false, true]);
  await press('switch', 'Kind 12');
  expect(isOn('All of Checks')).toBe(true);
  await press('button', 'Update');
  expect(saved()).toEqual([{ category: { 1: [11, 12] } }]);
  expect(showAlert).toHaveBeenCalledWith('Success', 'Notification control saved successfully');
});

test('a category is switched as a whole', async () => {
  await open(ownChoice);
  await press('switch', 'All of Checks');
  await press('switch', 'All of Documents');
  await press('button', 'Update');
  expect(saved()).toEqual([{ category: { 1: [11, 12], 2: [] } }]);
});

test('a choice that could not be read is neither shown nor changed', async () => {
  await open({ status: 500, body: {} });
  expect(screen.queryByRole('switch')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Update' })).toBeNull();
  network.answer = ({ line }) =>
    line.includes('user-notification') ? ownChoice : { body: { data: [documents] } };
  await press('button', 'Refresh');
  expect(isOn('Kind 12')).toBe(false);
});

test.each<[string, FakeAnswer]>([
  ['refused', { body: { status: 400 } }],
  ['failed', { status: 500, body: {} }],
  ['unanswered', 'no answer'],
])('a save that is %s is no success', async (_, answer) => {
  await open(ownChoice, answer);
  await press('button', 'Update');
  expect(saved()).toHaveLength(1);
  expect(showAlert).not.toHaveBeenCalled();
});
