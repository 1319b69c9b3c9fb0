import { Dimensions, PixelRatio, Platform } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * The app stays upright, so the window is read once. On a phone that may be while it lies in its cradle: a push message
 * starts the app without its window.
 */
const [W, H] = Platform.OS === 'web' ? [width, height] : [Math.min(width, height), Math.max(width, height)];

const share = (whole: number, percent: number | string) => {
  const density = PixelRatio.get();
  return Math.round((whole * parseFloat(String(percent)) * density) / 100) / density;
};

/** Percent of the window's width: horizontal lengths, radii, icons, sides of squares. */
export const widthRatio = (percent: number | string) => share(W, percent);

/** Percent of the window's height: heights of bars, buttons and inputs, vertical margins. */
export const heightRatio = (percent: number | string) => share(H, percent);

/** By how much fonts are scaled in a window of this size. */
export function textFactor(platform: string, width: number, height: number): number {
  const isTall = height > 1530;
  if (platform === 'android') {
    if (width <= 320) return 0.75;
    if (width < 361) return 0.875;
    if (width >= 750) return 1.1;
    return isTall ? 1 : 0.9;
  }
  if (width < 320) return 0.75;
  if (width < 375) return 0.875;
  return width > 750 || isTall ? 1.1 : 1;
}

const factor = textFactor(Platform.OS, W, H);

const textSizes = {
  /** Badges, and the times of messages. */
  tiny: 11,
  label: 12,
  /** What stands below a title. */
  small: 13,
  body: 14,
  button: 15,
  /** The name of a row, and what a dialog says. */
  lead: 16,
  /** The name on a card, and the title of a screen. */
  name: 17,
  heading: 18,
  title: 20,
  banner: 24,
};

/** A nominal font size, by name wherever one fits. */
export type TextSize = keyof typeof textSizes | number;

/** The size to draw for a nominal font size; none for none, so that an element keeps its own default. */
export function textRatio(size: TextSize): number;
export function textRatio(size: TextSize | undefined): number | undefined;
export function textRatio(size: TextSize | undefined) {
  return size === undefined ? undefined : (typeof size === 'number' ? size : textSizes[size]) * factor;
}

/** For a vehicle's number: one such as "TRL-00012345-B" would be cut in the size of a number plate. */
export const plateSize = (number: string | null): TextSize =>
  number && number.length > 10 ? 'lead' : 'title';

/** One step of the short spacing properties (`mt`, `p`, `px`). */
export const spacing = (steps: number) => steps * 4;

/** The least side of whatever is pressed, in layout units: gloves are thick. */
export const thumb = 44;

/** The height of a button or field: percent of the window's, but never too low for a thumb. */
export const controlHeight = (percent: number) => Math.max(heightRatio(percent), thumb);

/** Widens the touch area of small buttons. */
export const hitSlop = { top: 10, bottom: 10, left: 10, right: 10 };

/** The same for a button of a known side, however small the window makes it. */
export const slopOf = (side: number) => Math.max(hitSlop.top, (thumb - side) / 2);
