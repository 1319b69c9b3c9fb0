import { memo } from 'react';
import type { ImageProps } from 'react-native';

import { widthRatio } from '@/theme';

import { RemoteImage } from './RemoteImage';

export type RatioImageProps = ImageProps & {
  /** Both in percent of the window's width. */
  w?: number;
  h?: number;
};

/** An image whose size is a share of the window. `style` replaces that size. */
export const RatioImage = memo(function RatioImage({
  w = 15,
  h = 15,
  borderRadius,
  ...image
}: RatioImageProps) {
  const size = { width: widthRatio(w), height: widthRatio(h), borderRadius };
  return <RemoteImage resizeMode="cover" style={size} {...image} />;
});
