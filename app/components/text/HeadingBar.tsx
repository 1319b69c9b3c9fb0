import { StyleSheet, View } from 'react-native';

import { colors, fonts, radius, spacing, widthRatio } from '@/theme';

import { ThemedText } from './ThemedText';

/** The band above a section of a record. */
export const HeadingBar = ({ title }: { title: string }) => (
  <View style={styles.bar}>
    <ThemedText
      accessibilityRole="header"
      color={colors.white}
      fontFamily={fonts.ltHeavy}
      fontSize="lead"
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
    borderRadius: radius.field,
    backgroundColor: colors.primary,
  },
});
