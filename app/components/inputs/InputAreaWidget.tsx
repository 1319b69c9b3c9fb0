import { StyleSheet } from 'react-native';

import { colors, heightRatio, widthRatio } from '@/theme';
import type { TextFieldProps } from './TextField';

import { TextArea } from './input/TextArea';

type Props = Pick<TextFieldProps, 'value' | 'onChangeText' | 'placeholder' | 'accessibilityLabel'> & {
  /** Height in lines. */
  height?: number;
};

/** The field in which a defect is described, or an infringement commented on. */
export function InputAreaWidget({ height = 7, ...field }: Props) {
  return <TextArea {...field} boxStyle={{ height: heightRatio(20 / 7) * height }} style={styles.text} />;
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: widthRatio(4), fontSize: widthRatio(4), color: colors.darkCharcol },
});
