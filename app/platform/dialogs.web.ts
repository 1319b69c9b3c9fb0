import { createLiveValue } from '@/utils/liveValue';

import type { AlertButton, AlertOptions } from './dialogs';

export type { AlertButton, AlertOptions };

export type OpenAlert = {
  id: number;
  title: string;
  message: string;
  buttons: AlertButton[];
  cancelable: boolean;
};

const queue = createLiveValue<OpenAlert[]>([]);
let lastId = 0;

/** A browser has no such dialog: `AlertHost` draws the first of this queue. */
export const alertQueue = {
  first: (): OpenAlert | undefined => queue.get()[0],
  subscribe: queue.subscribe,
  close: (id: number) => queue.set(queue.get().filter(alert => alert.id !== id)),
};

export function showAlert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  options?: AlertOptions,
) {
  const alert = { id: ++lastId, title, message, buttons, cancelable: options?.cancelable ?? false };
  queue.set([...queue.get(), alert]);
}
