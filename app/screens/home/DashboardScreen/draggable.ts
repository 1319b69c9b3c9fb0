import { Animated, PanResponder, Platform } from 'react-native';

import { widthRatio } from '@/theme';

type Place = { x: number; y: number };

/** In points. A shorter movement is a tap. */
const shortestDrag = 5;

const lowest = Platform.OS === 'android' ? 100 : 50;

/** Where the button ends up: from beyond the edge, it springs back. */
export const restingPlace = ({ x, y }: Place): Place => ({
  x: x < -30 || x > widthRatio(80) ? -10 : x,
  y: y > lowest || y < -520 ? lowest - 20 : y,
});

type Listener = { onMove: () => void; onRelease: () => void };

/** Lets the user drag something about. Taps reach its content. */
export function createDraggable() {
  const position = new Animated.ValueXY();
  let base: Place = { x: 0, y: 0 };
  let isDrag = false;
  let listener: Listener | undefined;

  function release(dx: number, dy: number) {
    // Late, since a browser also reports a click at the end of a drag.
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
    /** true while it is being dragged, and for the click at the end. */
    isDrag: () => isDrag,
    listen(next: Listener) {
      listener = next;
    },
  };
}
