import { Image } from 'react-native';

import { widthRatio } from '@/theme';

import type { RatioImageProps } from './RatioImage';

/** An image in a share of the window. A `style` is added to the size. */
export function AppImage({
  w = 15,
  h = 15,
  width = widthRatio(w),
  height = widthRatio(h),
  style,
  ...image
}: RatioImageProps) {
  return <Image resizeMode="cover" {...image} style={[{ width, height }, style]} />;
}
