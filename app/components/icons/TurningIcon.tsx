import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { RefreshIcon } from '@/components/icons';
import { moveEndlessly } from '@/platform/moveEndlessly';
import { colors } from '@/theme';

/** The refresh arrow, which turns once a second while something is refreshed. */
export function TurningIcon({ isTurning }: { isTurning: boolean }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isTurning) return;
    const stop = moveEndlessly(turn, 1, 1000);
    return () => {
      stop();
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
