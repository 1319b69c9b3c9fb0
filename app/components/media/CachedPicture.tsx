import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { CachedImage, type CachedImageProps } from '@/platform/CachedImage';

/** A cached picture from the web that is loaded again once the connection is back, should it have failed. */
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
