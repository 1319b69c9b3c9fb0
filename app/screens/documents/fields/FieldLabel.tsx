import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap } from '@/theme';

type Props = PropsWithChildren<{ text: string; isRequired?: boolean }>;

/** A label above a field. */
export const FieldLabel = ({ text, isRequired, children }: Props) => (
  <View style={styles.field}>
    <ThemedText>
      {text}
      {isRequired && <ThemedText color={colors.errorRed}> *</ThemedText>}
    </ThemedText>
    {children}
  </View>
);

const styles = StyleSheet.create({ field: { gap: gap.lines } });
