import { Image } from 'expo-image';
import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native';

export type CachedImageProps = {
  /** Where the picture lies on the web. */
  uri?: string;
  /** One of the app's own pictures: shown until the other is there, and in its place where there is none. */
  placeholder?: ImageRequireSource;
  /** States the size. */
  style?: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain';
  /** What it shows, for those who can't see it. */
  label?: string;
  /** How much of it is there, from 0 to 1. A browser tells nothing, and a phone only what the server gives a size for. */
  onProgress?: (share: number) => void;
  onLoad?: () => void;
  onError?: () => void;
};

/** A picture from the web that is kept in memory and on the device. Animated ones move. */
export function CachedImage({
  uri,
  placeholder,
  style,
  contentFit = 'cover',
  label = '',
  onProgress,
  onLoad,
  onError,
}: CachedImageProps) {
  return (
    <Image
      source={uri ? { uri } : placeholder}
      placeholder={uri ? placeholder : undefined}
      placeholderContentFit={contentFit}
      contentFit={contentFit}
      cachePolicy="memory-disk"
      accessible={label !== ''}
      accessibilityLabel={label}
      style={style}
      onLoadStart={() => onProgress?.(0)}
      onProgress={({ loaded, total }) => total > 0 && onProgress?.(Math.min(loaded / total, 1))}
      onLoad={onLoad}
      onError={onError}
    />
  );
}

const prefetched = new Set<string>();

/**
 * Loads pictures before they are shown. One after the other, and each once: Android unpacks them in full size, and those
 * in view need the signal. What can't be had now is loaded when it is shown.
 */
export async function prefetchPictures(addresses: (string | null | undefined)[]): Promise<void> {
  for (const address of addresses) {
    if (!address || prefetched.has(address)) continue;
    prefetched.add(address);
    if (!(await Image.prefetch(address, 'memory-disk').catch(() => false))) prefetched.delete(address);
  }
}
