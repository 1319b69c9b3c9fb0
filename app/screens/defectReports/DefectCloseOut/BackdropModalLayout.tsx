import { StyleSheet, View } from 'react-native';

import { AutoHeightModalLayout } from '@/components/dialogs/AutoHeightModalLayout';
import type { ModalFrameProps } from '@/components/dialogs/ModalFrame';
import { heightRatio, widthRatio } from '@/theme';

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
