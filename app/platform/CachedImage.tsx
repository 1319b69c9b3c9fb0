import { Image } from 'expo-image';
import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native';

export type CachedImageProps = {
  /** Where the picture lies on the web. */
  uri?: string;
  /** One of the app's own pictures: shown until the one from the web is there, or where there is none. */
  placeholder?: ImageRequireSource;
  /** Must set width and height. */
  style?: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain';
  /** What the picture shows, for those who can't see it. */
  label?: string;
  /**
   * How much of the picture has come, from 0 to 1. Never called in browsers, nor where the server doesn't give the size.
   */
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
 * Loads pictures before they are shown, one after the other: Android unpacks them in full size, and pictures that are in
 * view need the signal. One that can't be had now is loaded when it is shown.
 */
export async function prefetchPictures(addresses: (string | null | undefined)[]): Promise<void> {
  for (const address of addresses) {
    if (!address || prefetched.has(address)) continue;
    prefetched.add(address);
    if (!(await Image.prefetch(address, 'memory-disk').catch(() => false))) prefetched.delete(address);
  }
}
