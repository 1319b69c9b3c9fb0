import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { runOnJS, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { isEnlarged, moveBy, unzoomed, zoomAround, type Point } from '@/utils/zooming';

import { CachedImage } from './CachedImage';
import { withFileScheme } from './fileUri';

export type ZoomableImageProps = {
  uri: string;
  style?: StyleProp<ViewStyle>;
  /** Zooms around its middle and can't be moved. */
  isFixed?: boolean;
  /** Names the picture for those who can't see it. */
  label?: string;
  /** Looks for the picture on the device first, where a `CachedImage` may have left it. */
  isCached?: boolean;
  /** Called for each step of a finger while the picture isn't enlarged, and so doesn't move. */
  onSwipe?: (by: Point) => void;
  onSwipeEnd?: () => void;
  onLoadEnd?: () => void;
  /** The picture can't be had. `ZoomablePicture` tells the user. */
  onError: () => void;
};

/** A picture that fits into its frame and can be enlarged with two fingers. */
export function ZoomableImage({
  uri,
  style,
  isFixed = false,
  label,
  isCached,
  onSwipe,
  onSwipeEnd,
  onLoadEnd,
  onError,
}: ZoomableImageProps) {
  const zoom = useSharedValue(unzoomed);
  const frame = useSharedValue({ width: 0, height: 0 });

  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => {
    const { width, height } = frame.get();
    const point = isFixed ? { x: 0, y: 0 } : { x: focalX - width / 2, y: focalY - height / 2 };
    zoom.set(zoomAround(zoom.get(), scaleChange, point, frame.get()));
  });
  const pan = Gesture.Pan()
    .enabled(!isFixed)
    .onChange(({ changeX, changeY, numberOfPointers }) => {
      const by = { x: changeX, y: changeY };
      if (!onSwipe || isEnlarged(zoom.get())) zoom.set(moveBy(zoom.get(), by, frame.get()));
      else if (numberOfPointers === 1) runOnJS(onSwipe)(by);
    })
    .onEnd(() => {
      if (onSwipeEnd) runOnJS(onSwipeEnd)();
    });
  const place = useAnimatedStyle(() => {
    const { x, y, scale } = zoom.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    // A modal on Android is a window of its own, which needs this root too.
    <GestureHandlerRootView style={[styles.frame, style]}>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan)}>
        <View style={styles.picture} onLayout={event => frame.set(event.nativeEvent.layout)}>
          {isCached ? (
            <Animated.View style={[styles.picture, place]}>
              <CachedImage
                uri={uri}
                label={label}
                contentFit="contain"
                onLoad={onLoadEnd}
                onError={onError}
                style={styles.sharp}
              />
            </Animated.View>
          ) : (
            <Animated.Image
              accessibilityLabel={label}
              source={{ uri: withFileScheme(uri) }}
              resizeMode="contain"
              onLoadEnd={onLoadEnd}
              onError={onError}
              style={[styles.picture, place]}
            />
          )}
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

/** How much sharper a picture is drawn than its frame is, for those who enlarge it. */
const sharpness = 2.5;
const share = (part: number) => `${part * 100}%` as const;

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  // Android unpacks a picture as large as it is laid out: in full size, one of a good camera would end the app.
  sharp: {
    position: 'absolute',
    width: share(sharpness),
    height: share(sharpness),
    left: share((1 - sharpness) / 2),
    top: share((1 - sharpness) / 2),
    transform: [{ scale: 1 / sharpness }],
  },
});
