import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { showAlert } from '@/platform/dialogs';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { store } from '@/store/store';

import { TyreReadingScreen } from '.';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({ addListener: () => () => undefined }),
}));

const network = fakeNetwork(apiInstance);
/** Presses a button. Of two with the same name, the first one, which belongs to the open tyre. */
async function press(name: string | RegExp) {
  fireEvent.press(screen.getAllByRole('button', { name })[0]);
  await act(() => jest.advanceTimersByTimeAsync(500));
}

/** Opens the first tyre of a vehicle whose wheels are all of one kind. */
async function openFirstTyre(kind: 'single' | 'double') {
  const wheel_plan = { id: 3, wheel_plan_setup: [11, 12].map(id => ({ id, image: `${kind}.png` })) };
  render(
    <Provider store={store}>
      <TyreReadingScreen route={{ params: { item: { id: 7, vehicle_number: 'AB12 CDE', wheel_plan } } }} />
    </Provider>,
  );
  fireEvent.changeText(screen.getByLabelText('Odometer Reading'), '400');
  await press(/^Axle 1, left/);
}

beforeEach(() => void jest.useFakeTimers());

test('last values that come late fill in only what nobody is entering', async () => {
  let bringLast: (answer: FakeAnswer) => void = () => undefined;
  network.answer = () => new Promise<FakeAnswer>(resolve => (bringLast = resolve));
  await openFirstTyre('single');
  const depth = screen.getByLabelText('Tread Depth');
  fireEvent(depth, 'focus');
  await act(async () => bringLast({ body: { status: 200, data: { thread_depth: '9', age: '1023' } } }));
  screen.getByText('Your tyre depth is currently at 9');
  expect(depth.props.value).toBe('');
  fireEvent.changeText(depth, '8');
  await press('Next');
  screen.getByRole('button', { name: 'Axle 1, left wheel, D: 8, A: 1023' });
});

test.each([
  { kind: 'single', depth: 'Tread Depth', end: 'Next' },
  { kind: 'double', depth: 'Tyre Tread Depth', end: 'Save' },
] as const)(
  'half an age of a $kind tyre stops, and the old one isn’t stored',
  async ({ kind, depth, end }) => {
    network.answer = () => ({ body: { status: 200 } });
    await openFirstTyre(kind);
    fireEvent.changeText(screen.getByLabelText(depth), '8');
    const [ageSwitch] = screen.getAllByRole('switch', { name: 'Is tyre age visible?' });
    if (kind === 'double') fireEvent.press(ageSwitch);
    const enter = (...digits: string[]) =>
      digits.forEach((digit, i) =>
        fireEvent.changeText(screen.getByLabelText(`Character ${i + 1} of 4`), digit),
      );
    enter('1', '0', '2', '3');
    enter('1', '');
    await press(end);
    expect(showAlert).toHaveBeenLastCalledWith('Alert', expect.stringContaining('in the format WWYY'));
    enter('1', '1');
    await press(end);
    expect(screen.getByRole('button', { name: /^Axle 1, left wheel.* A: 1123/ })).toBeTruthy();
  },
);

test('a new tyre that was stored without its age isn’t given that of the old one', async () => {
  network.answer = () => ({ body: { status: 200, data: { thread_depth: '3', age: '1023' } } });
  await openFirstTyre('single');
  fireEvent.press(screen.getByRole('switch', { name: 'Has the tyre been changed?' }));
  fireEvent.changeText(screen.getByLabelText('Tread Depth'), '9');
  await press('Next');
  await press(/^Axle 1, left/);
  await press('Next');
  screen.getByRole('button', { name: 'Axle 1, left wheel, D: 9, TC: Yes' });
});

test('an age that can’t be read isn’t stored, although the last one is known', async () => {
  network.answer = () => ({ body: { status: 200, data: { thread_depth: '9', age: '1023' } } });
  await openFirstTyre('single');
  fireEvent.press(screen.getByRole('switch', { name: 'Is tyre age visible?' }));
  const changed = screen.getByRole('switch', { name: 'Has the tyre been changed?' });
  fireEvent.press(changed);
  fireEvent.press(changed);
  await press('Next');
  screen.getByRole('button', { name: 'Axle 1, left wheel, D: 9' });
});

test('a vehicle with twin tyres alone can be saved', async () => {
  network.answer = () => ({ body: { status: 200 } });
  await openFirstTyre('double');
  expect(screen.getAllByRole('button', { name: 'Save' })[1]).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Tyre Tread Depth'), '8');
  await press('Save');
  expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled();
});
