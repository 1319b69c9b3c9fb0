import { Alert } from 'react-native';

export type AlertButton = {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

/** `cancelable`: a tap outside or the back action closes it without an answer. */
export type AlertOptions = { cancelable?: boolean };

/** The system's dialog. Several in a row are shown one after the other; the code that raises one runs on. */
export function showAlert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  options?: AlertOptions,
) {
  Alert.alert(title, message, buttons, { cancelable: options?.cancelable ?? false });
}
