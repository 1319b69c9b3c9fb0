import { colors, fonts } from '@/theme';

import { ThemedText, type ThemedTextProps } from './ThemedText';

/** The heading of a part of a card or screen. */
export const CardHeading = (props: ThemedTextProps) => (
  <ThemedText
    accessibilityRole="header"
    color={colors.darkCharcol}
    fontFamily={fonts.ltHeavy}
    fontSize="heading"
    {...props}
  />
);
