import { useState, type PropsWithChildren } from 'react';
import { Animated } from 'react-native';

import { useSlide } from '@/hooks/useSlide';

type Props = PropsWithChildren<{ isShown?: boolean; duration?: number }>;

/** Grows its content into place, and shrinks it again. */
export function Zoom({ isShown = true, duration, children }: Props) {
  const [isInPlace, setIsInPlace] = useState(false);
  const scale = useSlide(isShown, 0, duration, setIsInPlace);
  // What rests has no transformation: a page with many of them is slow to paint.
  const style = isShown && isInPlace ? undefined : { transform: [{ scale }] };
  return <Animated.View style={style}>{children}</Animated.View>;
}
