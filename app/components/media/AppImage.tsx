import { widthRatio } from '@/theme';

import { RemoteImage } from './RemoteImage';
import type { RatioImageProps } from './RatioImage';

/** An image whose size is a share of the window. `style` is added to that. */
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
