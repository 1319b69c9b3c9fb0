import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, radius, spacing, widthRatio } from '@/theme';

/** Says which side of the plan below is the driver's and, if the title doesn't, which vehicle it belongs to. */
export const SteeringSide = ({ number }: { number?: string }) => (
  <View style={styles.band}>
    <ThemedText fontFamily={fonts.ltHeavy} fontSize="title" numberOfLines={1} style={styles.number}>
      {number}
    </ThemedText>
    <View style={styles.side}>
      <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize="lead">
        Driverside
      </ThemedText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: gap.parts, width: widthRatio(90) },
  number: { flex: 1 },
  side: {
    alignItems: 'center',
    width: widthRatio(40),
    paddingVertical: spacing(3),
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.primary,
  },
});
