import { useContext, type PropsWithChildren } from 'react';
import { KeyboardAvoidingView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle> }>;

/** Fills its place down to the keyboard, so that the field in use stays in view. */
export function AboveKeyboard({ style, children }: Props) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={insets?.top}
      style={[styles.place, style]}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
