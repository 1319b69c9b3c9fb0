import { Alert, AppState } from 'react-native';

export type AlertButton = {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

/** `cancelable`: a tap outside or the back action closes it without an answer. */
export type AlertOptions = { cancelable?: boolean };

type Dialog = { title: string; message: string; buttons: AlertButton[]; cancelable: boolean };

/** Alerts that were raised while the app was away, or closed before they were answered. */
const waiting: Dialog[] = [];
let latest: Dialog | undefined;

/** How long a slow phone may take to show an alert. Until then, it lets further presses through. */
const openingMs = 1000;
let lastAskedAt = 0;

/**
 * The system's alert. The calling code runs on; several alerts show one after the other. Phones lose an alert that is
 * raised while the app is away, and Android closes one when the next comes: both are shown again here.
 */
export function showAlert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  { cancelable = false }: AlertOptions = {},
) {
  // The second press of a glove asks the same question again: that one counts as cancelled.
  const isOpen = [latest, ...waiting].some(other => other?.title === title && other.message === message);
  const cancel = buttons.find(({ style }) => style === 'cancel');
  if (cancel && isOpen && Date.now() - lastAskedAt < openingMs) return cancel.onPress?.();
  lastAskedAt = Date.now();
  open({ title, message, buttons, cancelable });
}

function open(dialog: Dialog) {
  if (AppState.currentState === 'background') return void waiting.push(dialog);
  latest = dialog;
  const end = () => {
    if (latest !== dialog) return;
    latest = undefined;
    openWaiting();
  };
  const buttons = dialog.buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress() {
      onPress?.();
      end();
    },
  }));
  const onDismiss = () => (latest === dialog ? end() : waiting.push(dialog));
  Alert.alert(dialog.title, dialog.message, buttons, { cancelable: dialog.cancelable, onDismiss });
}

function openWaiting() {
  const dialog = latest ? undefined : waiting.shift();
  if (dialog) open(dialog);
}

AppState.addEventListener('change', state => state === 'active' && openWaiting());
