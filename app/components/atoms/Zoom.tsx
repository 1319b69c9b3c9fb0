import type { PropsWithChildren } from 'react';
import { Animated } from 'react-native';

import { useSlide } from '@/hooks/useSlide';

type Props = PropsWithChildren<{ isShown?: boolean; duration?: number }>;

/** Grows its content into place, and shrinks it again. */
export function Zoom({ isShown = true, duration, children }: Props) {
  const scale = useSlide(isShown, 0, duration);
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}
