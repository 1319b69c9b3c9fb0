import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { FieldBox } from '@/components/inputs/FieldBox';
import { growing, TextField, type TextFieldProps } from '@/components/inputs/TextField';

import { usePalette } from './palette';

type Props = Omit<TextFieldProps, 'style'> & {
  /** Of the box around the text. */
  style?: StyleProp<ViewStyle>;
  /** Hides what is typed until the eye is pressed. */
  isSecure?: boolean;
  isError?: boolean;
};

/** The text field of the network's screens. With several lines it grows with its text. */
export function BaseInput({ isSecure = false, isError, style, ...field }: Props) {
  const { box, text, faded, outline, accent } = usePalette();
  const [isShown, setIsShown] = useState(false);
  return (
    <FieldBox
      isError={isError}
      activeColor={accent}
      style={[styles.box, { backgroundColor: box, borderColor: outline }, style]}
    >
      <TextField
        placeholderTextColor={faded}
        autoCapitalize={isSecure ? 'none' : undefined}
        autoCorrect={isSecure ? false : undefined}
        {...field}
        secureTextEntry={isSecure && !isShown}
        style={[field.multiline && growing, { color: text }]}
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
  );
}

const styles = StyleSheet.create({ box: { gap: 8, paddingHorizontal: 12 } });
