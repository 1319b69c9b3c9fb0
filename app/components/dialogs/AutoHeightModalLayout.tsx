import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme';

import { ModalFrame, type ModalFrameProps } from './ModalFrame';

/** A white panel as large as its content. */
export const AutoHeightModalLayout = ({ children, ...frame }: ModalFrameProps) => (
  <ModalFrame {...frame} veil={colors.blackOpacity} closesOutside>
    <View style={styles.panel}>{children}</View>
  </ModalFrame>
);

const styles = StyleSheet.create({
  // Shrinks when the keyboard needs the room.
  panel: { flexShrink: 1, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.white },
});
