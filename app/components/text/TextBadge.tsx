import type { PropsWithChildren } from 'react';

import { colors, fonts } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { ThemedText } from './ThemedText';

type Props = PropsWithChildren<{ bg?: string; color?: string }>;

/** A text on a pale tint of a colour. */
export function TextBadge({ bg = colors.primaryGreen, color = colors.primaryGreen, children }: Props) {
  return (
    <ThemedText bg={hexToRgba(bg, 0.2)} color={color} fontFamily={fonts.ltbold} textAlign="center" p={10}>
      {children}
    </ThemedText>
  );
}
