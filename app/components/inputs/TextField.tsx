import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { colors, fonts, inTypeface, textRatio, thumb } from '@/theme';

export type TextFieldProps = TextInputProps & { ref?: Ref<TextInput> };

/** The bare field inside every text input. The `FieldBox` around it shows whether it is in use. */
export function TextField({ pointerEvents, style, ...props }: TextFieldProps) {
  return (
    <TextInput
      placeholderTextColor={colors.textGrey}
      textAlignVertical={props.multiline ? 'top' : 'center'}
      {...props}
      style={inTypeface([styles.field, props.multiline && styles.lines, { pointerEvents }, style])}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    // A field in a browser is twenty letters wide unless it may be narrower.
    minWidth: 0,
    minHeight: thumb,
    padding: 0,
    fontFamily: fonts.ltmedium,
    fontSize: textRatio(15),
    color: colors.black,
    // The browser's own frame around a field in use.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: { paddingVertical: 8 },
});
