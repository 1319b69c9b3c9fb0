import { useRef, useState, type PointerEvent, type WheelEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { isEnlarged, moveBy, unzoomed, zoomAround, type Point } from '@/utils/zooming';

import type { ZoomableImageProps } from './ZoomableImage';

export type { ZoomableImageProps };

const middle = { x: 0, y: 0 };

/** Measured on the page, since the frame itself may move under a swipe. */
const placeOf = ({ clientX, clientY }: PointerEvent | WheelEvent): Point => ({ x: clientX, y: clientY });

const pointIn = ({ currentTarget }: PointerEvent | WheelEvent, { x, y }: Point): Point => {
  const { left, top, width, height } = currentTarget.getBoundingClientRect();
  return { x: x - left - width / 2, y: y - top - height / 2 };
};

const sizeOf = ({ currentTarget }: PointerEvent | WheelEvent) => currentTarget.getBoundingClientRect();

const between = ([a, b]: Point[]) => ({
  distance: Math.hypot(a.x - b.x, a.y - b.y),
  point: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 },
});

/** The wheel or two fingers enlarge the picture, a drag moves it. */
export function ZoomableImage({
  uri,
  style,
  isFixed = false,
  label,
  onSwipe,
  onSwipeEnd,
  onLoadEnd,
  onError,
}: ZoomableImageProps) {
  const [zoom, setZoom] = useState(unzoomed);
  const fingers = useRef(new Map<number, Point>());

  const turnWheel = (event: WheelEvent) => {
    const [factor, point, frame] = [
      Math.exp(-event.deltaY / 500),
      pointIn(event, placeOf(event)),
      sizeOf(event),
    ];
    setZoom(held => zoomAround(held, factor, isFixed ? middle : point, frame));
  };
  const press = (event: PointerEvent) => {
    event.currentTarget.setPointerCapture(event.pointerId);
    fingers.current.set(event.pointerId, placeOf(event));
  };
  const move = (event: PointerEvent) => {
    const from = fingers.current.get(event.pointerId);
    if (!from) return;
    const [to, frame, before] = [placeOf(event), sizeOf(event), [...fingers.current.values()]];
    fingers.current.set(event.pointerId, to);
    if (before.length === 2) {
      const { distance, point } = between([...fingers.current.values()]);
      const factor = distance / between(before).distance;
      const around = isFixed ? middle : pointIn(event, point);
      setZoom(held => zoomAround(held, factor, around, frame));
    } else if (!isFixed) {
      const by = { x: to.x - from.x, y: to.y - from.y };
      if (onSwipe && !isEnlarged(zoom)) onSwipe(by);
      else setZoom(held => moveBy(held, by, frame));
    }
  };
  const release = (event: PointerEvent) => {
    fingers.current.delete(event.pointerId);
    if (fingers.current.size === 0) onSwipeEnd?.();
  };

  const transform = `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`;
  return (
    <View style={[styles.frame, style]}>
      <div
        style={{ height: '100%', touchAction: 'none' }}
        onWheel={turnWheel}
        onPointerDown={press}
        onPointerMove={move}
        onPointerUp={release}
        onPointerCancel={release}
      >
        <img
          src={uri}
          alt={label ?? ''}
          draggable={false}
          onLoad={onLoadEnd}
          onError={onError}
          style={{ width: '100%', height: '100%', objectFit: 'contain', transform }}
        />
      </div>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
