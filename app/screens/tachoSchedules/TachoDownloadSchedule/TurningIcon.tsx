import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

import { RefreshIcon } from '@/components/icons';
import { colors } from '@/theme';

/** Turns once a second while something is refreshed. */
export function TurningIcon({ isTurning }: { isTurning: boolean }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isTurning) return;
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    turning.start();
    return () => {
      turning.stop();
      turn.setValue(0);
    };
  }, [turn, isTurning]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <RefreshIcon width={5} height={5} fill={colors.primary} />
    </Animated.View>
  );
}
