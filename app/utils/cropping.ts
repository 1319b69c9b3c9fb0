export type Size = { width: number; height: number };

/** A part of a picture, in shares (0 to 1) of its width and height. */
export type Frame = { left: number; top: number; width: number; height: number };

export const wholePicture: Frame = { left: 0, top: 0, width: 1, height: 1 };

/** Where a picture lies: its centre, seen from the frame's, its scale and its turn clockwise in radians. */
export type Placement = { x: number; y: number; scale: number; angle: number };

/** The room that a rectangle takes up once it is turned. */
export function turnedSize({ width, height }: Size, angle: number): Size {
  'worklet';
  const [sin, cos] = [Math.abs(Math.sin(angle)), Math.abs(Math.cos(angle))];
  return { width: width * cos + height * sin, height: width * sin + height * cos };
}

/** The scale at which an upright picture just covers the frame. */
export const coveringScale = (picture: Size, frame: Size) =>
  Math.max(frame.width / picture.width, frame.height / picture.height);

const clamp = (value: number, limit: number) => {
  'worklet';
  return Math.min(Math.max(value, -limit), limit);
};

/** The nearest placement at which the picture leaves no corner of the frame empty. */
export function coverFrame(placement: Placement, picture: Size, frame: Size): Placement {
  'worklet';
  const { x, y, angle } = placement;
  // Seen from the picture, it is the frame that is turned.
  const needed = turnedSize(frame, angle);
  const scale = Math.max(placement.scale, needed.width / picture.width, needed.height / picture.height);
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  const along = clamp(x * cos + y * sin, (picture.width * scale - needed.width) / 2);
  const across = clamp(y * cos - x * sin, (picture.height * scale - needed.height) / 2);
  return { x: along * cos - across * sin, y: along * sin + across * cos, scale, angle };
}

/** What the frame shows of the picture once that is turned. */
export function frameOver({ x, y, scale, angle }: Placement, picture: Size, frame: Size): Frame {
  const turned = turnedSize({ width: picture.width * scale, height: picture.height * scale }, angle);
  return {
    left: 0.5 - (x + frame.width / 2) / turned.width,
    top: 0.5 - (y + frame.height / 2) / turned.height,
    width: frame.width / turned.width,
    height: frame.height / turned.height,
  };
}

/** A frame in whole pixels, at least one and none outside the picture. */
export function frameInPixels(frame: Frame, { width, height }: Size) {
  const [left, right] = [frame.left, frame.left + frame.width].map(share => toPixel(share, width));
  const [top, bottom] = [frame.top, frame.top + frame.height].map(share => toPixel(share, height));
  const originX = Math.min(left, width - 1);
  const originY = Math.min(top, height - 1);
  return {
    originX,
    originY,
    width: Math.max(right - originX, 1),
    height: Math.max(bottom - originY, 1),
  };
}

const toPixel = (share: number, length: number) => Math.round(Math.min(Math.max(share, 0), 1) * length);

/** The picture's size once it is small enough for the given one. It never grows. */
export function sizeWithin({ width, height }: Size, most: Size): Size {
  const factor = Math.min(1, most.width / width, most.height / height);
  return { width: Math.round(width * factor), height: Math.round(height * factor) };
}
