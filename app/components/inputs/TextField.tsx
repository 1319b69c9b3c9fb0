import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { colors, fonts, heightRatio, inTypeface, textRatio, thumb } from '@/theme';

export type TextFieldProps = TextInputProps & { ref?: Ref<TextInput> };

/** Native fields grow by themselves; a browser has to be told. */
const growsInBrowser = { fieldSizing: 'content' };

/** For a field of several lines that is as high as its text, within limits. */
export const growing = { maxHeight: heightRatio(20), ...growsInBrowser };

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
