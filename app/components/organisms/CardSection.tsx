import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/atoms/ThemedText';
import { colors, fonts, spacing } from '@/theme';

/** A part of a card under its own heading. */
export const CardSection = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <ThemedText
      accessibilityRole="header"
      color={colors.darkCharcol}
      fontFamily={fonts.ltHeavy}
      fontSize={18}
    >
      {title}
    </ThemedText>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing(2.5) } });
