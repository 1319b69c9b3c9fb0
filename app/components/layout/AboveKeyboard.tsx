import { useRef, useState, type PropsWithChildren } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle> }>;

/** Fills its parent, but ends above the keyboard: the field in use stays in view. */
export function AboveKeyboard({ style, children }: Props) {
  const place = useRef<View>(null);
  const [top, setTop] = useState(0);
  // Measured, since what stands above differs: managers may have a notice about invoices there.
  const findTop = () => place.current?.measureInWindow((_x, y) => setTop(y));

  return (
    <View ref={place} collapsable={false} onLayout={findTop} style={styles.place}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={[styles.place, style]}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
