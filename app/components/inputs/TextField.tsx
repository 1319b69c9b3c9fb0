import { useContext, useState, type Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { CanOpenKeyboard } from '@/platform/windowKeyboard';
import { colors, fonts, heightRatio, inTypeface, textRatio, thumb } from '@/theme';

import { useRevealedField } from './useRevealedField';

export type TextFieldProps = TextInputProps & { ref?: Ref<TextInput> };

/** On phones, a field grows by itself; a browser needs this style. */
const growsInBrowser = { fieldSizing: 'content' };

/** The style of a field that grows with its text, up to a limit. */
export const growing = { maxHeight: heightRatio(20), ...growsInBrowser };

/** The bare text field within every input. The `FieldBox` around it shows the focus. */
export function TextField({ pointerEvents, style, autoFocus = false, ...props }: TextFieldProps) {
  // As it was at first: a field that is made anew while somebody types loses the keyboard.
  const [wantsFocus] = useState(autoFocus);
  const takesFocus = useContext(CanOpenKeyboard) && wantsFocus;
  const setIsInUse = useRevealedField(props.multiline);
  return (
    <TextInput
      // The system heeds `autoFocus` only when a field is made, so it is made anew once its window is in front.
      key={String(takesFocus)}
      autoFocus={takesFocus}
      placeholderTextColor={colors.textGrey}
      textAlignVertical={props.multiline ? 'top' : 'center'}
      {...props}
      onFocus={event => {
        setIsInUse?.(true);
        props.onFocus?.(event);
      }}
      onBlur={event => {
        setIsInUse?.(false);
        props.onBlur?.(event);
      }}
      style={inTypeface([styles.field, props.multiline && styles.lines, { pointerEvents }, style])}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    // Otherwise a field in a browser is at least twenty letters wide.
    minWidth: 0,
    minHeight: thumb,
    padding: 0,
    fontFamily: fonts.ltmedium,
    fontSize: textRatio(15),
    color: colors.black,
    // Removes the browser's own frame around a field in use.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: { paddingVertical: 8 },
});
