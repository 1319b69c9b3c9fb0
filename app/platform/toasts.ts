import { createLiveValue } from '@/utils/liveValue';

import { announce } from './announce';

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

/** What stands at the top of the window now: one at most, since a new one takes the place of the last. `ToastHost` draws it. */
export const toasts = createLiveValue<Toast[]>([]);
let lastId = 0;

export const dismissToast = (id: number) => toasts.set(toasts.get().filter(toast => toast.id !== id));

/** Before another try: what was said of the last one no longer holds. */
export const dismissAllToasts = () => toasts.set([]);

const wordsOf = (message: { text: string } | Popup) =>
  'text' in message ? message.text : [message.title, message.description].flat().join('. ');

function show(message: { text: string } | Popup, time: number) {
  const id = ++lastId;
  toasts.set([{ ...message, id }]);
  setTimeout(() => dismissToast(id), time);
  announce(wordsOf(message));
}

/** A blank text shows nothing. */
export function showToast(text?: string | null): void {
  if (text?.trim()) show({ text }, toastTime);
}

export type PopupOptions = Partial<Omit<Popup, 'status'>> & { status?: PopupStatus | '' };

export function openPopup({ title = 'Alert', description = '', status }: PopupOptions = {}): void {
  show({ title, description, status: status || 'info' }, popupTime);
}
