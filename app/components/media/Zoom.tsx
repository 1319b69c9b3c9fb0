import { useState, type PropsWithChildren } from 'react';
import { Animated } from 'react-native';

import { useSlide } from '@/hooks/useSlide';

type Props = PropsWithChildren<{ isShown?: boolean; duration?: number }>;

/** Lets its content grow into place, and shrink away again. */
export function Zoom({ isShown = true, duration, children }: Props) {
  const [isInPlace, setIsInPlace] = useState(false);
  const scale = useSlide(isShown, 0, duration, setIsInPlace);
  // No transformation once it stands still: a page with many of them is slow to draw.
  const style = isShown && isInPlace ? undefined : { transform: [{ scale }] };
  return <Animated.View style={style}>{children}</Animated.View>;
}
