import { Animated, Easing } from 'react-native';

import { useNativeDriver } from './nativeDriver';

/** Moves a value on to `toValue` again and again, each time from its beginning, until what this gives is called. */
export function moveEndlessly(value: Animated.Value, toValue: number, duration: number): () => void {
  const movement = Animated.loop(
    Animated.timing(value, {
      toValue,
      duration,
      easing: Easing.linear,
      useNativeDriver,
      // In a browser every list would wait for its end before it draws more than its first rows.
      isInteraction: false,
    }),
  );
  movement.start();
  return () => movement.stop();
}
