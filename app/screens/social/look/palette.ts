import { useDarkMode } from '@/hooks/useDarkMode';
import { colors } from '@/theme';

/** In both modes, texts have a contrast of at least 4.5 on `page`, `card` and `box`. */
const light = {
  isDark: false,
  page: colors.white,
  /** Rows, sheets, dialogs. */
  card: colors.white,
  /** Fields, chips and what is set off from a card. */
  box: colors.gray,
  text: '#18181b',
  faded: colors.textGrey,
  line: colors.lightGrey,
  outline: colors.outline,
  icon: colors.black,
  /** Titles, names that lead somewhere, mentions, what is chosen. */
  accent: colors.primary,
  good: colors.lightGreen,
  danger: colors.red,
  warning: colors.errorOrange,
  /** On filled buttons, badges and photos. */
  onColor: colors.white,
};

export type Palette = { [Name in keyof typeof light]: Name extends 'isDark' ? boolean : string };
export type ColorName = Exclude<keyof Palette, 'isDark'>;

const dark: Palette = {
  isDark: true,
  page: colors.darkModeBg,
  card: '#2D323B',
  box: '#363C47',
  text: colors.white,
  faded: '#C9CDD6',
  line: '#4A515E',
  outline: '#939DB0',
  icon: colors.white,
  accent: '#A3BDFF',
  good: '#74DBA9',
  danger: '#FFA49E',
  warning: '#F5B572',
  onColor: colors.white,
};

/** The colours of every screen of the network but the welcome page, which is always light. */
export const usePalette = (): Palette => (useDarkMode().darkMode ? dark : light);
