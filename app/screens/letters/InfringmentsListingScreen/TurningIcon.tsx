import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { RefreshIcon } from '@/components/icons';
import { colors } from '@/theme';

const turnMs = 1000;

/** The refresh arrow, which turns while the list loads. */
export function TurningIcon({ isTurning }: { isTurning: boolean }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isTurning) return;
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: turnMs, easing: Easing.linear, useNativeDriver: true }),
    );
    turning.start();
    return () => {
      turning.stop();
      turn.setValue(0);
    };
  }, [isTurning, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <RefreshIcon width={5} height={5} fill={colors.primary} />
    </Animated.View>
  );
}
