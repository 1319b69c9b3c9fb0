import { widthRatio } from '@/theme';

import { RemoteImage } from './RemoteImage';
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
  return <RemoteImage resizeMode="cover" {...image} style={[{ width, height }, style]} />;
}
