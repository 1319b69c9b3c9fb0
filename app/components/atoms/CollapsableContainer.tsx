import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

/** Folds its children open and shut. */
export function CollapsableContainer({ expanded, children }: PropsWithChildren<{ expanded: boolean }>) {
  const [naturalHeight, setNaturalHeight] = useState(0);
  const [height] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const toValue = expanded ? naturalHeight : 0;
    const folding = Animated.timing(height, { toValue, duration: 250, useNativeDriver: false });
    folding.start();
    return () => folding.stop();
  }, [expanded, naturalHeight, height]);

  return (
    <Animated.View aria-hidden={!expanded} style={[styles.window, { height }]}>
      <View
        style={styles.content}
        onLayout={({ nativeEvent }) => setNaturalHeight(known => nativeEvent.layout.height || known)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  // Out of the flow, so that the closing window doesn't press it flat.
  content: { position: 'absolute', left: 0, right: 0 },
});
