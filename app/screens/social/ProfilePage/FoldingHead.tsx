import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Whether the part above a list is folded away, since the list was scrolled down. */
export function useFolding() {
  const [isFolded, setIsFolded] = useState(false);
  const [height, setHeight] = useState<number>();
  function follow({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) {
    // Under another screen, a list in a browser has no height.
    if (!layoutMeasurement.height) return;
    const rest = contentSize.height - layoutMeasurement.height;
    if (contentOffset.y <= 0) setIsFolded(false);
    // Not for a short list: with the room it gains, it would be back at its top, and unfold the part again.
    else if (contentOffset.y > 40 && height && rest > height + 80) setIsFolded(true);
  }
  // For a change to another list, which begins at its top.
  const unfold = () => setIsFolded(false);
  return { isFolded, height, setHeight, follow, unfold };
}

type Props = PropsWithChildren<{ folding: ReturnType<typeof useFolding> }>;

/** The part above a list, which makes room while the list is being read. */
export function FoldingHead({ folding: { isFolded, height, setHeight }, children }: Props) {
  const [share] = useState(() => new Animated.Value(1));
  useEffect(() => {
    Animated.timing(share, { toValue: isFolded ? 0 : 1, duration: 200, useNativeDriver: false }).start();
  }, [share, isFolded]);
  return (
    <Animated.View
      aria-hidden={isFolded}
      style={[
        styles.window,
        height !== undefined && {
          height: share.interpolate({ inputRange: [0, 1], outputRange: [0, height] }),
        },
      ]}
    >
      <View
        style={height !== undefined && styles.content}
        onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height || height)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  // Attached to the bottom, so that it moves out at the top.
  content: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
