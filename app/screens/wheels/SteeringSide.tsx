import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';

/** Says which column of the plan below is the driver's side. */
export const SteeringSide = () => (
  <View style={styles.band}>
    <View style={styles.side}>
      <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize={16}>
        Driverside
      </ThemedText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  band: { alignItems: 'flex-end', width: widthRatio(90) },
  side: {
    alignItems: 'center',
    width: widthRatio(40),
    paddingVertical: spacing(3),
    borderTopLeftRadius: widthRatio(6),
    borderTopRightRadius: widthRatio(6),
    backgroundColor: colors.primary,
  },
});
