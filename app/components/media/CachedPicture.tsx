import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { CachedImage, type CachedImageProps } from '@/platform/CachedImage';

/** A `CachedImage` that loads again once the connection is back, if it has failed. */
export function CachedPicture({ onError, ...picture }: CachedImageProps) {
  const { count, fail } = useLoadAttempts(picture.uri ?? '');
  return (
    <CachedImage
      key={count}
      {...picture}
      onError={() => {
        fail();
        onError?.();
      }}
    />
  );
}
