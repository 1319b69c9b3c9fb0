import type { PropsWithChildren } from 'react';

import { colors, fonts } from '@/theme';

import { ThemedText } from './ThemedText';

/** Names what stands below it on a card. */
export const CardHeading = ({ children }: PropsWithChildren) => (
  <ThemedText accessibilityRole="header" color={colors.darkCharcol} fontFamily={fonts.ltHeavy} fontSize={18}>
    {children}
  </ThemedText>
);
