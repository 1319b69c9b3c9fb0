import type { AlertButton, AlertOptions } from './dialogs';

export type { AlertButton, AlertOptions };

export type OpenAlert = {
  id: number;
  title: string;
  message: string;
  buttons: AlertButton[];
  cancelable: boolean;
};

let queue: OpenAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function change(next: OpenAlert[]) {
  queue = next;
  listeners.forEach(listener => listener());
}

/** A browser has no such dialog: `AlertHost` draws the first of this queue. */
export const alertQueue = {
  first: (): OpenAlert | undefined => queue[0],
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  close(id: number) {
    change(queue.filter(alert => alert.id !== id));
  },
};

export function showAlert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  options?: AlertOptions,
) {
  change([...queue, { id: ++lastId, title, message, buttons, cancelable: options?.cancelable ?? false }]);
}
