import { Image, type ImageProps } from 'react-native';

import { useLoadAttempts } from '@/hooks/useLoadAttempts';

/** Address of an image; nothing for the app's own pictures. */
export const addressOf = (source: ImageProps['source']) =>
  typeof source === 'object' && 'uri' in source ? (source.uri ?? '') : undefined;

/** An image that loads again once the connection is back, if it has failed. */
export function RemoteImage({ onError, ...image }: ImageProps) {
  const { count, fail } = useLoadAttempts(addressOf(image.source) ?? '');
  return (
    <Image
      key={count}
      {...image}
      onError={event => {
        fail();
        onError?.(event);
      }}
    />
  );
}
