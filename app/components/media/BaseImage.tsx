import { Image, View, type ImageProps, type ImageStyle, type ViewStyle } from 'react-native';

import { images } from '@/assets/images';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { heightRatio, widthRatio } from '@/theme';

import { addressOf } from './RemoteImage';

type Props = Pick<ImageProps, 'source' | 'resizeMode' | 'tintColor'> &
  Pick<ImageStyle, 'opacity' | 'borderRadius'> &
  Pick<
    ViewStyle,
    'marginTop' | 'marginBottom' | 'marginVertical' | 'marginHorizontal' | 'marginRight' | 'marginLeft'
  > & {
    /** In percent of the window. With 0, the picture decides. */
    height?: number;
    width?: number;
    /** As wide as the parent. */
    isFull?: boolean;
    /** Identifies the wrapping view. */
    sharedId?: string;
  };

/** An image in a box of its own. If it can't be loaded, a picture of a camera stands there. */
export function BaseImage({
  source,
  height = 10,
  width = 20,
  isFull,
  resizeMode = 'contain',
  tintColor,
  opacity = 1,
  borderRadius = 0,
  sharedId,
  ...margins
}: Props) {
  const address = addressOf(source);
  const { hasFailed, fail } = useLoadAttempts(address ?? '');
  const isBroken = address === '' || hasFailed;
  const size = {
    width: isFull ? ('100%' as const) : width ? widthRatio(width) : undefined,
    height: height ? heightRatio(height) : undefined,
  };
  return (
    <View id={sharedId} style={[margins, isFull && { width: '100%' }]}>
      <Image
        source={isBroken ? images.camera : source}
        resizeMode={resizeMode}
        tintColor={tintColor}
        style={[size, { opacity, borderRadius }]}
        onError={() => address && fail()}
      />
    </View>
  );
}
