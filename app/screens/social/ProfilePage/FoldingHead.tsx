import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Whether a list below has been scrolled so far that it wants the room of what stands above it. */
export function useFolding() {
  const [isFolded, setIsFolded] = useState(false);
  const [height, setHeight] = useState<number>();
  function follow({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) {
    // Lists that lie under another screen are measured as nothing.
    if (!layoutMeasurement.height) return;
    const rest = contentSize.height - layoutMeasurement.height;
    if (contentOffset.y <= 0) setIsFolded(false);
    // A short list would be back at its beginning, and unfold it again.
    else if (contentOffset.y > 40 && height && rest > height + 80) setIsFolded(true);
  }
  // Another list may stand at its beginning.
  const unfold = () => setIsFolded(false);
  return { isFolded, height, setHeight, follow, unfold };
}

type Props = PropsWithChildren<{ folding: ReturnType<typeof useFolding> }>;

/** Gives its room to the list below while that is read. */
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
  // It moves out at the top, at its full height.
  content: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
