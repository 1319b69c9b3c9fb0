import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { colors, controlHeight, widthRatio } from '@/theme';
import { FieldBox } from './FieldBox';
import { growing, TextField, type TextFieldProps } from './TextField';

type Props = TextFieldProps & {
  /** Percent of the window's height. */
  height?: number;
  /** "full": with half circles at both ends. */
  rounded?: 'full';
  /** Side margins in percent of the window's width. */
  mx?: number;
  backgroundColor?: string;
  rightElement?: ReactNode;
};

/** The field of chats, which grows with the message. Without `value` it keeps its own text. */
export function AppInput({
  height = 7,
  rounded,
  mx = 0,
  backgroundColor = colors.white,
  rightElement,
  style,
  ...field
}: Props) {
  const box = {
    minHeight: controlHeight(height),
    marginHorizontal: widthRatio(mx),
    borderRadius: rounded === 'full' ? controlHeight(height) / 2 : widthRatio(7),
    backgroundColor,
  };
  return (
    <FieldBox style={[styles.box, box]}>
      <TextField multiline {...field} style={[styles.field, growing, style]} />
      {rightElement}
    </FieldBox>
  );
}

const styles = StyleSheet.create({
  box: { paddingLeft: widthRatio(4), paddingRight: widthRatio(2) },
  // Puts a single line in the middle of the bar.
  field: { marginRight: widthRatio(2), paddingVertical: 12 },
});
