import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

/** Folds its children open and shut. */
export function CollapsableContainer({ expanded, children }: PropsWithChildren<{ expanded: boolean }>) {
  const [naturalHeight, setNaturalHeight] = useState(0);
  const [height] = useState(() => new Animated.Value(0));
  const [isShut, setIsShut] = useState(!expanded);
  if (expanded && isShut) setIsShut(false);

  useEffect(() => {
    const folding = Animated.timing(height, {
      toValue: expanded ? naturalHeight : 0,
      duration: 250,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver: false,
    });
    folding.start(({ finished }) => finished && setIsShut(!expanded));
    return () => folding.stop();
  }, [expanded, naturalHeight, height]);

  return (
    <Animated.View aria-hidden={!expanded} style={[styles.window, { height }]}>
      <View
        style={[styles.content, isShut && styles.shut]}
        onLayout={({ nativeEvent }) => setNaturalHeight(known => nativeEvent.layout.height || known)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  // Placed absolutely, so that the closing window doesn't change its height.
  content: { position: 'absolute', left: 0, right: 0 },
  // Otherwise the keyboard could still reach what is hidden.
  shut: { display: 'none' },
});
