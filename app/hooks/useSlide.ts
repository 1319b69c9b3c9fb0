import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { useNativeDriver } from '@/platform/nativeDriver';

export const slideDuration = 300;

/**
 * An animated value that moves to 1 while `isOn`, and back to 0. It begins in place, or at `from`. `onArrival` runs when
 * the movement ends.
 */
export function useSlide(
  isOn: boolean,
  from: 0 | 1 = isOn ? 1 : 0,
  duration = slideDuration,
  onArrival?: (isOn: boolean) => void,
) {
  const [position] = useState(() => new Animated.Value(from));
  const arrive = useEffectEvent(() => onArrival?.(isOn));

  useEffect(() => {
    const slide = Animated.timing(position, {
      toValue: isOn ? 1 : 0,
      duration,
      easing: Easing.out(Easing.ease),
      useNativeDriver,
    });
    slide.start(({ finished }) => finished && arrive());
    return () => slide.stop();
  }, [isOn, position, duration]);

  return position;
}
