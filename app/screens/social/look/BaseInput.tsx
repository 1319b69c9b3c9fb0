import { useId, useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { FieldBox } from '@/components/inputs/FieldBox';
import { FieldError, fieldState } from '@/components/inputs/input/FieldError';
import { growing, TextField, type TextFieldProps } from '@/components/inputs/TextField';
import { gap, textRatio } from '@/theme';

import { usePalette } from './palette';

export type BaseInputProps = Omit<TextFieldProps, 'style'> & {
  /** Style of the box around the text. */
  style?: StyleProp<ViewStyle>;
  /** Height of an empty field, in lines. */
  lines?: number;
  /** Hides what is typed until the eye is pressed. */
  isSecure?: boolean;
  isError?: boolean;
  /** The error, shown below the field. */
  error?: string;
};

function roomFor(lines: number) {
  const minHeight = lines * textRatio(21) + 2 * linesPadding;
  return { minHeight, maxHeight: Math.max(minHeight, growing.maxHeight) };
}

/** The text field of the network's screens. With several lines it grows with its text. */
export function BaseInput({
  lines,
  isSecure = false,
  error,
  isError = Boolean(error),
  style,
  ...field
}: BaseInputProps) {
  const { box, text, faded, outline, accent, danger } = usePalette();
  const errorId = useId();
  const [isShown, setIsShown] = useState(false);
  return (
    <>
      <FieldBox
        isError={isError}
        activeColor={accent}
        errorColor={danger}
        style={[styles.box, { backgroundColor: box, borderColor: outline }, style]}
      >
        <TextField
          placeholderTextColor={faded}
          autoCapitalize={isSecure ? 'none' : undefined}
          autoCorrect={isSecure ? false : undefined}
          {...fieldState(errorId, error)}
          {...field}
          secureTextEntry={isSecure && !isShown}
          style={[field.multiline && styles.lines, lines !== undefined && roomFor(lines), { color: text }]}
        />
        {isSecure && (
          <VectorIconBtn
            name={isShown ? 'eye-slash' : 'eye'}
            size={5}
            color={text}
            accessibilityLabel={isShown ? 'Hide password' : 'Show password'}
            onPress={() => setIsShown(!isShown)}
          />
        )}
      </FieldBox>
      <FieldError id={errorId} error={error} color={danger} />
    </>
  );
}

const linesPadding = 12;

const styles = StyleSheet.create({
  box: { gap: gap.words, paddingHorizontal: 12 },
  // Puts a single line in the middle, as in other fields.
  lines: { ...growing, paddingVertical: linesPadding },
});
