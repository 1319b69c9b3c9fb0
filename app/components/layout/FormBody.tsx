import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AboveKeyboard } from './AboveKeyboard';
import { colors, heightRatio } from '@/theme';

type Props = PropsWithChildren<{
  /** What ends the form: it stays in reach, also above the keyboard. */
  foot: ReactNode;
}>;

/** A form below its header: its cards scroll, its buttons don't. */
export const FormBody = ({ foot, children }: Props) => (
  <AboveKeyboard style={styles.page}>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <View style={styles.foot}>{foot}</View>
  </AboveKeyboard>
);

const styles = StyleSheet.create({
  page: { backgroundColor: colors.gray },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: heightRatio(1.5),
    paddingVertical: heightRatio(2),
  },
  foot: { alignItems: 'center', gap: heightRatio(1), paddingVertical: heightRatio(1.5) },
});
