import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { Touchable } from '@/components/buttons/Touchable';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { CrossIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { useStableCallback } from '@/hooks/useStableCallback';
import { announce } from '@/platform/announce';
import { useNativeDriver } from '@/platform/nativeDriver';
import { colors, globalStyles, heightRatio, spacing, widthRatio } from '@/theme';
import type { Point } from '@/utils/zooming';

import { ZoomablePicture } from './ZoomablePicture';

type Props = {
  /** Addresses of the pictures. */
  images: string[];
  /** Which picture shows first. */
  initialIndex?: number;
  onClose: () => void;
};

const width = widthRatio(100);
/** How far a finger must move to turn to the next picture, and to close the gallery. */
const enough = { across: width / 6, down: heightRatio(10) };

type Drag = Point & { isAcross?: boolean };

/** Several pictures that can be enlarged. A swipe to the side shows the next one, a swipe down closes them. */
export function PictureGallery({ images, initialIndex = 0, onClose }: Props) {
  const [index, setIndex] = useState(initialIndex);
  const [place] = useState(() => new Animated.ValueXY({ x: -index * width, y: 0 }));
  const drag = useRef<Drag>({ x: 0, y: 0 });

  const placeOf = (at: number) => `${at + 1} of ${images.length}`;
  function turnTo(wanted: number) {
    const next = images[wanted] === undefined ? index : wanted;
    const toValue = { x: -next * width, y: 0 };
    Animated.timing(place, { toValue, duration: 200, useNativeDriver }).start();
    if (next === index) return;
    setIndex(next);
    announce(placeOf(next));
  }
  const followFinger = useStableCallback((by: Point) => {
    const [x, y] = [drag.current.x + by.x, drag.current.y + by.y];
    // The first few points decide whether the finger moves across or down.
    const isAcross = drag.current.isAcross ?? (Math.hypot(x, y) < 5 ? undefined : Math.abs(x) > Math.abs(y));
    drag.current = { x, y, isAcross };
    place.setValue({ x: (isAcross ? x : 0) - index * width, y: isAcross ? 0 : Math.max(y, 0) });
  });
  const endSwipe = useStableCallback(() => {
    const { x, y, isAcross } = drag.current;
    drag.current = { x: 0, y: 0 };
    if (isAcross === false && y > enough.down) onClose();
    else turnTo(isAcross && Math.abs(x) > enough.across ? index - Math.sign(x) : index);
  });

  return (
    <>
      {/* Android measures gestures from this view: it must not move with the pictures. */}
      <GestureHandlerRootView style={styles.frame}>
        <Animated.View style={[styles.row, { transform: place.getTranslateTransform() }]}>
          {images.map((uri, at) => (
            <View key={at} aria-hidden={at !== index} style={styles.page}>
              {Math.abs(at - index) < 2 && (
                <ZoomablePicture
                  isDark
                  isCached
                  uri={uri}
                  label={`Photo ${placeOf(at)}`}
                  onSwipe={followFinger}
                  onSwipeEnd={endSwipe}
                  style={styles.picture}
                />
              )}
            </View>
          ))}
        </Animated.View>
      </GestureHandlerRootView>
      <Touchable accessibilityLabel="Close" onPress={onClose} style={styles.close}>
        <CrossIcon width={7} height={7} />
      </Touchable>
      {images.length > 1 && (
        <View style={styles.bar}>
          <VectorIconBtn
            {...arrow}
            name="chevron-left"
            accessibilityLabel="Previous"
            isDisabled={index === 0}
            onPress={() => turnTo(index - 1)}
            style={index === 0 && styles.resting}
          />
          <ThemedText accessibilityLiveRegion="polite" color={colors.white}>
            {placeOf(index)}
          </ThemedText>
          <VectorIconBtn
            {...arrow}
            name="chevron-right"
            accessibilityLabel="Next"
            isDisabled={index === images.length - 1}
            onPress={() => turnTo(index + 1)}
            style={index === images.length - 1 && styles.resting}
          />
        </View>
      )}
    </>
  );
}

const foot = { bottom: spacing(6), height: 60 };
const arrow = { iconType: 'Feather', size: 8, color: colors.white } as const;

const styles = StyleSheet.create({
  // On small phones, the arrows would lie on the picture.
  frame: { flexShrink: 1, width, height: heightRatio(70), marginVertical: foot.bottom + foot.height },
  row: { flex: 1, flexDirection: 'row' },
  page: { width },
  picture: { flex: 1 },
  close: { ...globalStyles.iconButton, position: 'absolute', top: spacing(2), right: spacing(2) },
  // As wide as the window: otherwise a press beside an arrow would close the gallery.
  bar: {
    position: 'absolute',
    bottom: foot.bottom,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(6),
    minHeight: foot.height,
  },
  resting: { opacity: 0.3 },
});
