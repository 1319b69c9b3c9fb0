import type { ViewStyle } from 'react-native';

import { colors } from './colors';

const veil = 'rgba(0, 0, 0, 0.3)';

const preset = (
  shadowColor: string,
  [width, height]: [number, number],
  shadowOpacity: number,
  shadowRadius: number,
  elevation: number,
): ViewStyle => ({ shadowColor, shadowOffset: { width, height }, shadowOpacity, shadowRadius, elevation });

/** Shadow presets by level: 3 for cards, 6 for modals, 11 for count boxes. */
export const shadows = {
  2: preset(veil, [0, 1], 0.22, 2.22, 3),
  3: preset(veil, [0, 2], 0.23, 2.62, 4),
  4: preset(veil, [0, 2], 0.25, 3.84, 5),
  5: preset(veil, [0, 3], 0.27, 4.65, 6),
  6: preset(veil, [0, 3], 0.29, 4.65, 7),
  7: preset(veil, [0, 4], 0.3, 4.65, 8),
  8: preset(veil, [0, 4], 0.32, 5.46, 9),
  9: preset(veil, [0, 0], 0.34, 6.27, 10),
  10: preset(colors.primary, [0, 0], 0.36, 7.66, 18),
  11: preset(veil, [0, 0], 0.6, 5, 40),
  14: preset(colors.primary, [0, 32], 0.48, 32.5, 32),
} as const;
