import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { endAppBehindCamera } from '@/platform/testing/phoneCamera';
import { showAlert } from '@/platform/dialogs';
import { apiInstance } from '@/services/api/apiInstance';
import type { CheckForm } from '@/records/checks';
import { account } from '@/services/testing/accounts';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { switchAccount } from '@/store/accounts';
import {
  setInstantDDROdoData,
  setReportFormsData,
  setVehicleDefectInitialData,
} from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { InstantDDRScreen } from '.';

jest.mock('expo-file-system', () => jest.requireActual('@/platform/testing/phoneCamera'));
jest.mock('expo-image-picker', () => jest.requireActual('@/platform/testing/phoneCamera'));
jest.mock('expo-media-library', () => ({}));
jest.mock('@/platform/imageEditing', () => ({ editPicture: async (uri: string) => ({ uri }) }));
jest.mock('@/platform/location', () => ({
  allowLocation: async () => true,
  getCurrentLocation: async () => ({ lat: 53.8, lng: -1.5 }),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({ addListener: () => () => undefined }),
}));

const network = fakeNetwork(apiInstance);
const draft = () => store.getState().vehicleChecks.instantDDR;
/** Presses a button. Of two with the same name, the upper one. */
async function press(name: string | RegExp) {
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await act(() => jest.advanceTimersByTimeAsync(500));
}

const questions = [{ id: 1 }, { id: 2, complete_question_text: 'Horn<br/>Can be reached' }];

const open = () =>
  render(
    <Provider store={store}>
      <InstantDDRScreen />
    </Provider>,
  );

async function addDefect(forms: Partial<CheckForm>[] = []) {
  switchAccount(account(1));
  store.dispatch(setReportFormsData(forms as CheckForm[]));
  store.dispatch(setInstantDDROdoData({ vehicle_id: 7 }));
  open();
  await press('Add defect');
}

/** Enters a defect and sends the report. */
async function report(answer: () => FakeAnswer) {
  network.answer = ({ line }) => (line.startsWith('GET') ? { body: { status: 200, questions } } : answer());
  await addDefect();
  await press('Select Question');
  await press(/^Horn/);
  fireEvent.changeText(screen.getByPlaceholderText('Comment'), 'Silent');
  await press('Save');
  await press('Save');
  await press('Ok');
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

const defect = { question: 'Horn', answer: 'Silent' };

test('a report that is refused stays as it was entered', async () => {
  await report(() => ({ status: 422, body: { message: 'Off the road' } }));
  expect(jest.mocked(showAlert).mock.calls).toEqual([['Error', 'Off the road']]);
  expect(draft()).toMatchObject({ vehicle_id: 7, questions: [defect] });
});

test.each<FakeAnswer>([{ body: { status: 200 } }, 'no answer'])('after %j it is safe', async answer => {
  await report(() => answer);
  expect(jest.mocked(showAlert).mock.lastCall?.[0]).toBe('Success');
  expect(draft()).toEqual({});
});

test('what was begun while it was on its way has a draft of its own', async () => {
  await report(() => {
    store.dispatch(setVehicleDefectInitialData());
    store.dispatch(setInstantDDROdoData({ vehicle_id: 8 }));
    return { body: { status: 200 } };
  });
  expect(draft()).toEqual({ vehicle_id: 8 });
});

test('without an answer the questions of the device’s check forms are offered, each once', async () => {
  network.answer = () => 'no answer';
  const mirrors = { id: 3, question_text: 'Mirrors' };
  const front = { id: 4, question_text: 'Front', image: 1 };
  await addDefect([{ questions: [mirrors, front] }, {}, { questions: [mirrors] }]);
  await press('Select Question');
  expect(screen.getAllByRole('button', { name: /^(Mirrors|Front)/ })).toHaveLength(1);
  await press('Mirrors');
  fireEvent.changeText(screen.getByPlaceholderText('Comment'), 'Cracked');
  await press('Save');
  expect(draft().questions).toMatchObject([{ question: 'Mirrors', answer: 'Cracked' }]);
});

test('a defect over which the phone had closed the app is there again, with the photo behind whose camera it did', async () => {
  network.answer = () => ({ body: { status: 200, questions } });
  await addDefect();
  endAppBehindCamera('horn.jpeg');
  await press('Pick Image');
  await act(() => jest.advanceTimersByTimeAsync(2000));
  screen.unmount();

  open();
  await act(() => jest.advanceTimersByTimeAsync(500));
  await press('Select Question');
  await press(/^Horn/);
  fireEvent.changeText(screen.getByPlaceholderText('Comment'), 'Silent');
  await press('Save');
  expect(draft().questions).toMatchObject([{ answer: 'Silent', image: '/cache/ImagePicker/horn.jpeg' }]);
  expect(store.getState().vehicleChecks.describedDefect).toBeUndefined();
});

test('questions that couldn’t be had are asked for again when their list is opened', async () => {
  network.answer = () => 'no answer';
  await addDefect();
  network.answer = () => ({ body: { status: 200, questions } });
  await press('Select Question');
  expect(screen.getByRole('button', { name: /^Horn/ })).toBeTruthy();
});
