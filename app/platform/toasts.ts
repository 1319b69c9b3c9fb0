import { AccessibilityInfo, Platform } from 'react-native';

import { createLiveValue } from '@/utils/liveValue';

export type PopupStatus = 'info' | 'success' | 'error' | 'danger';

type Popup = {
  title: string;
  /** Several texts are shown one below the other. */
  description: string | string[];
  status: PopupStatus;
};

/** A short word, or a pop-up with a title that can be closed. */
export type Toast = { id: number } & ({ text: string } | Popup);

const toastTime = 3500;
const popupTime = 6000;

/** What stands at the top of the window now, newest first. `ToastHost` draws it. */
export const toasts = createLiveValue<Toast[]>([]);
let lastId = 0;

export const dismissToast = (id: number) => toasts.set(toasts.get().filter(toast => toast.id !== id));

const wordsOf = (message: { text: string } | Popup) =>
  'text' in message ? message.text : [message.title, message.description].flat().join('. ');

/** A message that stands there already is shown afresh, not twice: impatient users press again. */
function show(message: { text: string } | Popup, time: number) {
  const id = ++lastId;
  const content = JSON.stringify(message);
  const others = toasts.get().filter(({ id: _, ...held }) => JSON.stringify(held) !== content);
  toasts.set([{ ...message, id }, ...others]);
  setTimeout(() => dismissToast(id), time);
  // Android and browsers read out by themselves what appears.
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(wordsOf(message));
}

/** A blank text shows nothing. */
export function showToast(text?: string | null): void {
  if (text?.trim()) show({ text }, toastTime);
}

export type PopupOptions = Partial<Omit<Popup, 'status'>> & { status?: PopupStatus | '' };

export function openPopup({ title = 'Alert', description = '', status }: PopupOptions = {}): void {
  show({ title, description, status: status || 'info' }, popupTime);
}
