import { useContext, type PropsWithChildren, type ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { colors, heightRatio } from '@/theme';

type Props = PropsWithChildren<{
  /** What ends the form: it stays in reach, also above the keyboard. */
  foot: ReactNode;
}>;

/** A form below its header: its cards scroll, its buttons don't. */
export function FormBody({ foot, children }: Props) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={insets?.top} style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <View style={styles.foot}>{foot}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.gray },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: heightRatio(1.5),
    paddingVertical: heightRatio(2),
  },
  foot: { alignItems: 'center', gap: heightRatio(1), paddingVertical: heightRatio(1.5) },
});
