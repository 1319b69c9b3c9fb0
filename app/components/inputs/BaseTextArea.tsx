import { StyleSheet } from 'react-native';

import { heightRatio, widthRatio } from '@/theme';
import type { TextFieldProps } from './TextField';

import { TextArea } from './input/TextArea';

type Props = Pick<TextFieldProps, 'value' | 'placeholder' | 'accessibilityLabel'> & {
  onChange?: (text: string) => void;
  lineHeight?: number;
  borderRadius?: number;
  marginTop?: number;
};

/** The field for a reason: of a complaint, or of how a defect was closed. */
export function BaseTextArea({
  onChange,
  lineHeight,
  borderRadius = widthRatio(1),
  marginTop,
  ...field
}: Props) {
  return (
    <TextArea
      {...field}
      onChangeText={onChange}
      boxStyle={{ ...styles.box, borderRadius, marginTop }}
      style={[styles.text, { lineHeight }]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    height: heightRatio(16),
  },
  text: { paddingHorizontal: widthRatio(3) },
});
