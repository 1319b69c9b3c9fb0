import { useState } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { TextField, type TextFieldProps } from '@/components/inputs/TextField';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, heightRatio, textRatio, widthRatio } from '@/theme';

import { InputFrame, type InputFrameProps } from './InputFrame';

export type LabelledInputProps = Omit<TextFieldProps, 'editable' | 'secureTextEntry'> &
  InputFrameProps &
  Pick<TextStyle, 'color' | 'fontSize' | 'fontWeight'> & {
    /** Percent of the window's height. */
    height?: number;
    /** Hides the text until the eye is pressed. */
    isSecure?: boolean;
    /** As high as its text, within limits. */
    grows?: boolean;
  };

/** Native fields grow by themselves; a browser has to be told. */
const growsInBrowser = { fieldSizing: 'content' };

/** A text field in its frame: what `InputWidget` and `AutoGrowInputWidget` are made of. */
export function LabelledInput({
  label,
  isRequired,
  marginTop,
  width,
  borderColor,
  isDisabled,
  isLoading,
  leftElement,
  rightElement,
  error,
  height = 6,
  isSecure = false,
  grows = false,
  color = colors.black,
  fontSize = 15,
  fontWeight,
  style,
  ...field
}: LabelledInputProps) {
  const [isHidden, setIsHidden] = useState(true);
  const frame = { label, isRequired, marginTop, width, borderColor, isDisabled, isLoading };
  const ends = { leftElement, rightElement, error };

  const eye = isSecure && (
    <Touchable
      accessibilityLabel={isHidden ? 'Show password' : 'Hide password'}
      onPress={() => setIsHidden(hidden => !hidden)}
      style={styles.eye}
    >
      <IconWidget name={isHidden ? 'eye-slash' : 'eye'} size={4} color={colors.lightGreen} />
    </Touchable>
  );

  return (
    <InputFrame
      {...frame}
      {...ends}
      boxStyle={grows ? styles.growingBox : { height: heightRatio(height) }}
      errorSize={grows ? undefined : 10}
    >
      <TextField
        accessibilityLabel={label}
        maxLength={200}
        multiline={grows}
        {...field}
        editable={!isDisabled}
        secureTextEntry={isSecure && isHidden}
        style={[
          grows ? styles.growingField : styles.field,
          { color, fontSize: textRatio(fontSize), fontWeight },
          style,
        ]}
      />
      {eye}
    </InputFrame>
  );
}

const styles = StyleSheet.create({
  field: { height: '100%' },
  growingBox: { marginTop: 0, minHeight: heightRatio(6) },
  growingField: { maxHeight: heightRatio(20), ...growsInBrowser },
  eye: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingHorizontal: widthRatio(3),
    marginRight: -widthRatio(3),
  },
});
