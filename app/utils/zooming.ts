import type { Size } from './cropping';

/** How a picture lies in its frame: enlarged by `scale`, its middle moved by `x` and `y`. */
export type Zoom = Point & { scale: number };
/** Measured from the middle of the frame. */
export type Point = { x: number; y: number };

export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

const mostScale = 5;

/** Two fingers that make a picture small again seldom reach exactly 1. */
export const isEnlarged = ({ scale }: Zoom) => {
  'worklet';
  return scale > 1.05;
};

const clamp = (value: number, least: number, most: number) => {
  'worklet';
  return Math.min(Math.max(value, least), most);
};

/** Moves the picture, as far as it goes on filling its frame. */
export function moveBy({ scale, x, y }: Zoom, by: Point, frame: Size): Zoom {
  'worklet';
  const [spareX, spareY] = [((scale - 1) * frame.width) / 2, ((scale - 1) * frame.height) / 2];
  return { scale, x: clamp(x + by.x, -spareX, spareX), y: clamp(y + by.y, -spareY, spareY) };
}

/** Enlarges the picture, or makes it smaller, while what lies at this point stays there. */
export function zoomAround(zoom: Zoom, factor: number, { x, y }: Point, frame: Size): Zoom {
  'worklet';
  const scale = clamp(zoom.scale * factor, 1, mostScale);
  const growth = scale / zoom.scale - 1;
  return moveBy({ ...zoom, scale }, { x: (zoom.x - x) * growth, y: (zoom.y - y) * growth }, frame);
}
