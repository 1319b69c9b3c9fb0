import { StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';

/** Whether the driver has accepted or rejected an offence. */
export function DecisionBadge({ accepted }: { accepted: number }) {
  const isAccepted = accepted === 1;
  return (
    <ThemedText
      bg={isAccepted ? colors.primaryGreen : colors.errorRed}
      color={colors.white}
      fontFamily={fonts.ltHeavy}
      fontSize="label"
      style={styles.badge}
    >
      {isAccepted ? 'Accepted' : 'Rejected'}
    </ThemedText>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1),
    borderRadius: widthRatio(4),
    overflow: 'hidden',
  },
});
