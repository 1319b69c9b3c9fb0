import { Animated, Easing } from 'react-native';

import { useNativeDriver } from './nativeDriver';

/** Moves a value to `toValue` again and again, each time from where it began. Gives the function that ends it. */
export function moveEndlessly(value: Animated.Value, toValue: number, duration: number): () => void {
  const movement = Animated.loop(
    Animated.timing(value, {
      toValue,
      duration,
      easing: Easing.linear,
      useNativeDriver,
      // Otherwise lists in a browser would wait for the end of this movement before they draw more than their first rows.
      isInteraction: false,
    }),
  );
  movement.start();
  return () => movement.stop();
}
