import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { thumb } from '@/theme';

type Props = {
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  isDisabled?: boolean;
  /** Side of the square. */
  size: number;
  /** The square's look, and what it holds while checked. */
  box: ViewStyle;
  mark: ReactNode;
  text?: string;
  textStyle?: Pick<ThemedTextProps, 'color' | 'fontSize'>;
  /** Space between the square and the text. */
  gap: number;
  style?: StyleProp<ViewStyle>;
};

/** A square, or by its look a circle, with its text beside it; both take the press. It shows what it is told. */
export function CheckBox({
  isChecked,
  onChange,
  isDisabled,
  size,
  box,
  mark,
  text,
  textStyle,
  gap,
  style,
}: Props) {
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={text}
      aria-checked={isChecked}
      isDisabled={isDisabled}
      onPress={() => onChange(!isChecked)}
      // The square stays beside the first line of a long text.
      style={[styles.row, { gap, paddingVertical: (thumb - size) / 2 }, style]}
    >
      <View style={[styles.box, { width: size, height: size }, isDisabled && styles.disabled, box]}>
        {isChecked && mark}
      </View>
      {text ? <ThemedText {...textStyle} style={styles.text} text={text} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', minWidth: thumb },
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  disabled: { opacity: 0.5 },
  text: { flexShrink: 1 },
});
