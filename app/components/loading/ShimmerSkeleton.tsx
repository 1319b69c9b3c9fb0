import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { moveEndlessly } from '@/platform/moveEndlessly';

type Props = { width: number; height: number; borderRadius: number };

/** A grey shape that a light sweeps across. */
export function ShimmerSkeleton({ width, height, borderRadius }: Props) {
  const [translateX] = useState(() => new Animated.Value(-width));
  useEffect(() => moveEndlessly(translateX, width, 1500), [translateX, width]);

  return (
    <View aria-hidden style={[styles.shape, { width, height, borderRadius }]}>
      <Animated.View style={[styles.light, { transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  shape: { overflow: 'hidden', backgroundColor: '#E1E9EE' },
  light: { width: '100%', height: '100%', backgroundColor: '#F0F3F5', opacity: 0.3 },
});
