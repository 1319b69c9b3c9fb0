import { Animated, PanResponder, Platform } from 'react-native';

import { widthRatio } from '@/theme';

type Place = { x: number; y: number };

/** Below this many points a touch is a tap. */
const shortestDrag = 5;

const lowest = Platform.OS === 'android' ? 100 : 50;

/** Where the button comes to rest: one that was dragged over the edge springs back, so that it stays in reach. */
export const restingPlace = ({ x, y }: Place): Place => ({
  x: x < -30 || x > widthRatio(80) ? -10 : x,
  y: y > lowest || y < -520 ? lowest - 20 : y,
});

type Listener = { onMove: () => void; onRelease: () => void };

/** Something that the user can move about. Taps go to what it holds. */
export function createDraggable() {
  const position = new Animated.ValueXY();
  let base: Place = { x: 0, y: 0 };
  let isDrag = false;
  let listener: Listener | undefined;

  function release(dx: number, dy: number) {
    // A browser reports the end of a drag as a click as well.
    setTimeout(() => (isDrag = false));
    const end = { x: base.x + dx, y: base.y + dy };
    base = restingPlace(end);
    if (base.x !== end.x || base.y !== end.y)
      Animated.spring(position, { toValue: base, useNativeDriver: false }).start();
    listener?.onRelease();
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) >= shortestDrag,
    onPanResponderGrant: () => {
      isDrag = true;
      position.stopAnimation();
    },
    onPanResponderMove: (_, { dx, dy }) => {
      position.setValue({ x: base.x + dx, y: base.y + dy });
      listener?.onMove();
    },
    onPanResponderRelease: (_, { dx, dy }) => release(dx, dy),
    onPanResponderTerminate: (_, { dx, dy }) => release(dx, dy),
  });

  return {
    position,
    panHandlers,
    /** While it is dragged, and for the click in which that ends. */
    isDrag: () => isDrag,
    listen(next: Listener) {
      listener = next;
    },
  };
}
