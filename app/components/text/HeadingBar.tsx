import { StyleSheet, View } from 'react-native';

import { colors, fonts, spacing, widthRatio } from '@/theme';

import { ThemedText } from './ThemedText';

/** The band above a section of a record. */
export const HeadingBar = ({ title }: { title: string }) => (
  <View style={styles.bar}>
    <ThemedText
      accessibilityRole="header"
      color={colors.white}
      fontFamily={fonts.ltHeavy}
      fontSize={16}
      textAlign="center"
    >
      {title}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    width: widthRatio(90),
    padding: spacing(3),
    borderRadius: widthRatio(2),
    backgroundColor: colors.primary,
  },
});
