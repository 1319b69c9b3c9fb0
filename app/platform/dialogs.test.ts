import { Alert, AppState, type AlertButton, type AppStateStatus } from 'react-native';

type Shown = { title: string; buttons: AlertButton[]; onDismiss: () => void };

/** The alert on the screen. Here, as on Android, a new alert closes the last one, and none shows while the app is away. */
let shown: Shown | undefined;

jest.spyOn(Alert, 'alert').mockImplementation((title, _, buttons = [], options) => {
  const last = shown;
  shown =
    AppState.currentState === 'background' ? undefined : { title, buttons, onDismiss: options!.onDismiss! };
  last?.onDismiss();
});
const listen = jest.spyOn(AppState, 'addEventListener');
const { showAlert } = jest.requireActual<typeof import('./dialogs')>('./dialogs');
const [[, tellState]] = listen.mock.calls;

function turn(state: AppStateStatus) {
  AppState.currentState = state;
  tellState(state);
}

function press() {
  const [button] = shown!.buttons;
  shown = undefined;
  button.onPress?.();
}

beforeEach(() => turn('active'));

test('each alert is answered, also one that another took the place of', () => {
  const answered: string[] = [];
  const ask = (title: string, then?: () => void) =>
    showAlert(title, '', [{ text: 'OK', onPress: () => (answered.push(title), then?.()) }]);
  ask('Location');
  ask('Unauthorized Access', () => ask('Sign in'));
  for (const title of ['Unauthorized Access', 'Sign in', 'Location']) {
    expect(shown?.title).toBe(title);
    press();
  }
  expect(shown).toBeUndefined();
  expect(answered).toEqual(['Unauthorized Access', 'Sign in', 'Location']);
});

test('what is raised while the app is away shows once it is back', () => {
  turn('background');
  showAlert('Report not accepted');
  expect(shown).toBeUndefined();
  turn('active');
  expect(shown).toMatchObject({ title: 'Report not accepted' });
  press();
});

test('two quick presses ask one question, and whoever waits for the second answer is told', () => {
  const answers: string[] = [];
  const ask = () =>
    showAlert('Logout', 'Log out all the same?', [
      { text: 'Logout', onPress: () => answers.push('yes') },
      { text: 'Cancel', style: 'cancel', onPress: () => answers.push('no') },
    ]);
  ask();
  ask();
  expect(answers).toEqual(['no']);
  press();
  expect(shown).toBeUndefined();
  expect(answers).toEqual(['no', 'yes']);
  ask();
  expect(shown?.title).toBe('Logout');
});
