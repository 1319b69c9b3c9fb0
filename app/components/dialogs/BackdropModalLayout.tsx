import { StyleSheet, View } from 'react-native';

import { heightRatio, widthRatio } from '@/theme';

import { AutoHeightModalLayout } from './AutoHeightModalLayout';
import type { ModalFrameProps } from './ModalFrame';

type Props = ModalFrameProps & {
  /** Height of the content, in percent of the window's. */
  height?: number;
};

/** A white panel over most of the screen. */
export const BackdropModalLayout = ({ height = 85, children, ...frame }: Props) => (
  <AutoHeightModalLayout {...frame}>
    <View style={[styles.content, { height: heightRatio(height) }]}>{children}</View>
  </AutoHeightModalLayout>
);

const styles = StyleSheet.create({
  content: {
    flexShrink: 1,
    width: widthRatio(95),
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: heightRatio(0.5),
  },
});
