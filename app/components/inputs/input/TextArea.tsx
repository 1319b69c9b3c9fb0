import { StyleSheet, type ViewStyle } from 'react-native';

import { FieldBox } from '@/components/inputs/FieldBox';
import { TextField, type TextFieldProps } from '@/components/inputs/TextField';
import { colors } from '@/theme';

/** A white field for several lines, as wide as its parent. */
export function TextArea({ boxStyle, style, ...field }: TextFieldProps & { boxStyle: ViewStyle }) {
  return (
    <FieldBox style={[styles.box, boxStyle]}>
      <TextField {...field} multiline style={[styles.field, style]} />
    </FieldBox>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'stretch', backgroundColor: colors.white },
  // Placed absolutely: otherwise a browser lays out the whole page for each letter.
  field: StyleSheet.absoluteFill,
});
