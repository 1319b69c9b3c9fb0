import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { WindowPressCover } from '@/platform/PressCover';
import { colors } from '@/theme';

type Props = PropsWithChildren<{ label: string; style?: StyleProp<ViewStyle> }>;

/** Covers the whole screen. Not a modal, since iPhones don't show the app's alerts above one. */
export const ScreenLayer = ({ label, style, children }: Props) => (
  <View role="dialog" aria-modal aria-label={label} style={[styles.layer, style]}>
    {children}
    <WindowPressCover />
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: colors.white },
});
