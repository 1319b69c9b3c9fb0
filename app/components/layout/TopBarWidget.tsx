import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { goBack } from '@/navigation';
import { colors, fonts, widthRatio } from '@/theme';

/** An arrow that leads back, and the title beside it. */
export const TopBarWidget = ({ title }: { title: string }) => (
  <View style={styles.bar}>
    <VectorIconBtn name="arrow-left" onPress={goBack} />
    <ThemedText accessibilityRole="header" color={colors.primary} fontFamily={fonts.ltHeavy} fontSize={14}>
      {title}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(3), padding: widthRatio(4) },
});
