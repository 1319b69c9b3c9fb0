import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { switchAccount } from '@/store/accounts';
import { store } from '@/store/store';

import { PersonalAccidentReportsScreen } from '.';

const mockListeners: Record<string, () => void> = {};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({
    addListener: (event: string, listener: () => void) => {
      mockListeners[event] = listener;
      return () => undefined;
    },
  }),
}));
jest.mock('@/platform/DrawingPad', () => ({}));

const network = fakeNetwork(apiInstance);

test('an approval stays, though the list was asked for again before it was taken', async () => {
  const waiting: [line: string, answer: (answer: FakeAnswer) => void][] = [];
  network.answer = ({ line }) => new Promise(resolve => void waiting.push([line, resolve]));
  const answerNext = (path: string, body: object) =>
    act(async () => {
      const at = waiting.findIndex(([line]) => line.includes(path));
      waiting.splice(at, 1)[0][1]({ body });
    });
  const reports = (status: string) => {
    const report = { id: 41, driver: 'Tom Hartley', status, company_logo: 'a', digital_signature_image: 'b' };
    return { data: { data: [report], current_page: 1, last_page: 1 } };
  };
  const list = 'all_personal_accident_reports';

  switchAccount(account(21, { signatory: { id: 3, transport_manager: 1 } }));
  render(
    <Provider store={store}>
      <PersonalAccidentReportsScreen />
    </Provider>,
  );
  await act(async () => undefined);
  await answerNext(list, reports('pending'));

  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Approve' })));
  await act(async () => {
    mockListeners.blur();
    mockListeners.focus();
  });
  await answerNext('change_status', { status: 200 });
  await answerNext(list, reports('pending'));
  expect(screen.getByText('Approved')).toBeTruthy();
  await answerNext(list, reports('approve'));
  expect(screen.getByText('Approved')).toBeTruthy();
});
