import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { switchAccount } from '@/store/accounts';
import { ownUnfinished } from '@/store/selectors';
import { store } from '@/store/store';

import { RoadAccidentReportForm } from '../RoadAccidentReportForm';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({ addListener: () => () => undefined }),
}));
jest.mock('@/platform/camera', () => ({}));
jest.mock('@/platform/DrawingPad', () => ({}));
jest.mock('@/platform/VideoPlayer', () => ({}));

fakeNetwork(apiInstance);

async function openForm(at: string) {
  jest.useFakeTimers({ now: new Date(at) });
  const { unmount } = render(
    <Provider store={store}>
      <RoadAccidentReportForm />
    </Provider>,
  );
  await act(async () => undefined);
  return unmount;
}

test('a form that is opened again shows what it will report', async () => {
  switchAccount(account(11));
  const close = await openForm('2025-03-03T09:12:00Z');
  fireEvent.press(screen.getByRole('button', { name: 'Add passenger' }));
  const second = () => screen.getAllByLabelText('Passenger Name & Address')[1];
  fireEvent.changeText(second(), 'Bob Second');
  expect(screen.getByLabelText('Date Time of Event')).toBeTruthy();
  close();

  await openForm('2025-03-06T14:00:00Z');
  expect(screen.getByLabelText('Date Time of Event, 3-Mar-2025 09:12 AM')).toBeTruthy();
  expect(screen.getByLabelText('Date and Time of Accident, 3-Mar-2025 09:12 AM')).toBeTruthy();
  expect(screen.getByLabelText('Date Time Passed Driving Test')).toBeTruthy();
  const { answers } = ownUnfinished(store.getState())!.roadAccident!;
  expect(answers).toMatchObject({ date_time_of_event: '3-03-2025 09:12:00', time_of_accident: '09:12:00' });

  expect(second().props.defaultValue).toBe('Bob Second');
  fireEvent.press(screen.getByRole('button', { name: 'Remove passenger' }));
  fireEvent.press(screen.getByRole('button', { name: 'Add passenger' }));
  expect(second().props.defaultValue).toBeUndefined();
});
