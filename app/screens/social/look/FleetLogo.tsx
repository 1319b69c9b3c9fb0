import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { colors } from '@/theme';

import { usePalette } from './palette';

/** The fleet app's logo on a button; white on a dark background. */
export function FleetLogo({ isOnColor }: { isOnColor?: boolean }) {
  const { isDark } = usePalette();
  return (
    <RatioImage
      source={images.logo}
      w={8}
      h={6}
      resizeMode="contain"
      tintColor={isOnColor || isDark ? colors.white : undefined}
    />
  );
}
