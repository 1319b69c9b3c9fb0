import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, heightRatio, radius, shadows, widthRatio } from '@/theme';

type Props = PropsWithChildren<{
  backgroundColor?: string;
  /** Percent of the window's height. With it the card also takes `width`. */
  paddingVertical?: number;
  /** Percent of the window's width. */
  width?: number;
}>;

export function ShadowCard({ backgroundColor = colors.white, paddingVertical, width = 85, children }: Props) {
  const size = paddingVertical !== undefined && {
    paddingVertical: heightRatio(paddingVertical),
    width: widthRatio(width),
  };
  return <View style={[styles.card, { backgroundColor }, size]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: {
    ...shadows[3],
    paddingHorizontal: widthRatio(5),
    paddingVertical: widthRatio(4),
    marginBottom: heightRatio(1),
    borderRadius: radius.card,
  },
});
