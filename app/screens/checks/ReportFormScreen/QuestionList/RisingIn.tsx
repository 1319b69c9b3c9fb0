import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Easing } from 'react-native';

import { useNativeDriver } from '@/platform/nativeDriver';

/** How many cards a screen may show when it opens. The others aren't animated. */
const seenAtOnce = 8;

/** Fades a card in from below, each a little later than the one before. */
export const RisingIn = ({ index, children }: PropsWithChildren<{ index: number }>) =>
  index < seenAtOnce ? <Rising delay={index * 40}>{children}</Rising> : children;

function Rising({ delay, children }: PropsWithChildren<{ delay: number }>) {
  const [shown] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const rise = Animated.timing(shown, {
      toValue: 1,
      duration: 350,
      delay,
      easing: Easing.out(Easing.ease),
      useNativeDriver,
    });
    rise.start();
    return () => rise.stop();
  }, [shown, delay]);

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  return <Animated.View style={{ opacity: shown, transform: [{ translateY }] }}>{children}</Animated.View>;
}
