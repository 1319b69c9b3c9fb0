import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardHeading } from '@/components/text/CardHeading';
import { spacing } from '@/theme';

/** A part of a card under its own heading. */
export const CardSection = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <CardHeading>{title}</CardHeading>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing(2.5) } });
