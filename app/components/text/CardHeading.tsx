import type { PropsWithChildren } from 'react';

import { colors, fonts } from '@/theme';

import { ThemedText } from './ThemedText';

/** The heading of a part of a card. */
export const CardHeading = ({ children }: PropsWithChildren) => (
  <ThemedText
    accessibilityRole="header"
    color={colors.darkCharcol}
    fontFamily={fonts.ltHeavy}
    fontSize="heading"
  >
    {children}
  </ThemedText>
);
