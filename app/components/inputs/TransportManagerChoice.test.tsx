import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { toasts } from '@/platform/toasts';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';

import { TransportManagerChoice } from './TransportManagerChoice';

const network = fakeNetwork(apiInstance);
const onNamed = jest.fn();
const onRefused = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  toasts.set([]);
  network.sent = [];
});

const managers = [
  { id: 5, name: 'Claire Dobson' },
  { id: 6, name: 'Paul Sykes' },
];
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

const inFront = { isHere: true, isInFront: true };

test.each<[string, FakeAnswer, () => void]>([
  ['named', { body: { status: 200 } }, () => expect(onNamed).toHaveBeenCalledWith(inFront)],
  [
    'refused with a reason',
    { body: { status: 404, msg: 'Not yours' } },
    () => expect(onRefused).toHaveBeenCalledWith('Not yours', inFront),
  ],
  [
    'not taken',
    { body: { status: 500, message: 'Out of order' } },
    () => expect(toasts.get()).toMatchObject([{ text: 'Out of order' }]),
  ],
  ['cut off', 'no answer', () => expect(toasts.get()).toMatchObject([{ text: 'Please try again later' }])],
])('a manager who is %s', async (_, answer, expectOutcome) => {
  network.answer = () => answer;
  render(<TransportManagerChoice managers={managers} onNamed={onNamed} onRefused={onRefused} />);
  await press('Claire Dobson');
  await press('Paul Sykes');
  await press('Submit');
  expect(network.sent).toMatchObject([{ line: 'POST /save-transport-manager', body: { signatory_id: 6 } }]);
  expect(onNamed.mock.calls.length + onRefused.mock.calls.length + toasts.get().length).toBe(1);
  expectOutcome();
});

test('without a choice the letters send none; where one must be made nothing is sent', async () => {
  network.answer = () => ({ body: { status: 200 } });
  const choice = { managers, onNamed, onRefused };
  const { rerender } = render(<TransportManagerChoice {...choice} mustChoose />);
  await press('Submit');
  expect(network.sent).toEqual([]);
  rerender(<TransportManagerChoice {...choice} />);
  await press('Submit');
  expect(network.sent).toMatchObject([{ body: {} }]);
});
