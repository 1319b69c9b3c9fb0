import { useId, useState } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { growing, TextField, type TextFieldProps } from '@/components/inputs/TextField';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, controlHeight, textRatio, thumb, widthRatio, type TextSize } from '@/theme';

import { fieldState } from './FieldError';
import { InputFrame, type InputFrameProps } from './InputFrame';

export type LabelledInputProps = Omit<TextFieldProps, 'editable' | 'secureTextEntry'> &
  InputFrameProps &
  Pick<TextStyle, 'color' | 'fontWeight'> & {
    fontSize?: TextSize;
    /** Percent of the window's height. */
    height?: number;
    /** Hides the text until the eye is pressed. */
    isSecure?: boolean;
    /** Whether a secure field has an eye to show its text. */
    canBeShown?: boolean;
    /** Grows with its text, up to a limit. */
    grows?: boolean;
  };

/** A keyboard must not learn, correct or suggest a password, even one that is shown. */
const unlearned = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false } as const;

/** A text field in its frame, for `InputWidget` and `AutoGrowInputWidget`. */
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
  canBeShown = true,
  grows = false,
  color = colors.black,
  fontSize = 15,
  fontWeight,
  style,
  ...field
}: LabelledInputProps) {
  const errorId = useId();
  const [isClosed, setIsClosed] = useState(true);
  const isHidden = isClosed || !canBeShown;
  const frame = { label, isRequired, marginTop, width, borderColor, isDisabled, isLoading };
  const ends = { leftElement, rightElement, error };

  const eye = isSecure && canBeShown && (
    <Touchable
      accessibilityLabel={isHidden ? 'Show password' : 'Hide password'}
      onPress={() => setIsClosed(!isClosed)}
      style={styles.eye}
    >
      <IconWidget name={isHidden ? 'eye-slash' : 'eye'} size={4} color={colors.lightGreen} />
    </Touchable>
  );

  return (
    <InputFrame
      {...frame}
      {...ends}
      boxStyle={grows ? styles.growingBox : { height: controlHeight(height) }}
      errorId={errorId}
    >
      <TextField
        accessibilityLabel={label}
        maxLength={200}
        multiline={grows}
        {...(isSecure && unlearned)}
        {...fieldState(errorId, error, isRequired)}
        {...field}
        editable={!isDisabled}
        secureTextEntry={isSecure && isHidden}
        style={[grows ? growing : styles.field, { color, fontSize: textRatio(fontSize), fontWeight }, style]}
      />
      {eye}
    </InputFrame>
  );
}

const styles = StyleSheet.create({
  field: { height: '100%' },
  growingBox: { marginTop: 0, minHeight: controlHeight(6) },
  eye: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    alignItems: 'center',
    minWidth: thumb,
    minHeight: thumb,
    marginRight: -widthRatio(3),
  },
});
