import { createLiveValue } from '@/utils/liveValue';

import { announce } from './announce';

export type PopupStatus = 'info' | 'success' | 'error' | 'danger';

type Popup = {
  title: string;
  /** Several texts are shown one below the other. */
  description: string | string[];
  status: PopupStatus;
};

export type BannerType = 'success' | 'error' | 'info';

type Word = {
  text: string;
  /** Makes it a coloured banner that can be closed. */
  type?: BannerType;
};

/** A short word, or a pop-up with a title that can be closed. */
export type Toast = { id: number } & (Word | Popup);

const toastTime = 3500;
const bannerTime = 3000;
const popupTime = 6000;
/** Milliseconds for each letter: a text about several vehicles takes longer to read. */
const timePerLetter = 50;

/** What stands at the top of the window now. There is never more than one entry: the next one takes its place. */
export const toasts = createLiveValue<Toast[]>([]);
let lastId = 0;

export const dismissToast = (id: number) => toasts.set(toasts.get().filter(toast => toast.id !== id));

/** To be called before another try: what was said about the last one no longer holds. */
export const dismissAllToasts = () => toasts.set([]);

const wordsOf = (message: Word | Popup) =>
  'text' in message ? message.text : [message.title, message.description].flat().join('. ');

function show(message: Word | Popup, time: number) {
  const id = ++lastId;
  toasts.set([{ ...message, id }]);
  setTimeout(() => dismissToast(id), time);
  announce(wordsOf(message));
}

export const toasting = {
  /** With a type, on a coloured banner. A blank text shows nothing. */
  showToast(text?: string | null, type?: BannerType): void {
    if (!text?.trim()) return;
    if (type) show({ text, type }, bannerTime);
    else show({ text }, toastTime);
  },
};

type PopupOptions = Partial<Omit<Popup, 'status'>> & { status?: PopupStatus | '' };

export function openPopup({ title = 'Alert', description = '', status }: PopupOptions = {}): void {
  const popup: Popup = { title, description, status: status || 'info' };
  show(popup, Math.max(popupTime, wordsOf(popup).length * timePerLetter));
}
