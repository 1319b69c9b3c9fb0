import { StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing } from '@/theme';

export const BetaBadge = () => (
  <ThemedText color={colors.white} fontFamily={fonts.ltbold} fontSize="tiny" style={styles.badge}>
    Beta
  </ThemedText>
);

const styles = StyleSheet.create({
  badge: {
    overflow: 'hidden',
    paddingVertical: spacing(0.5),
    paddingHorizontal: spacing(2),
    borderRadius: 8,
    backgroundColor: colors.inputColor,
  },
});
