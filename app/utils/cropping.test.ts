import { coverFrame, frameInPixels, frameOver, sizeWithin, type Placement } from './cropping';

const picture = { width: 400, height: 300 };
const frame = { width: 400, height: 200 };

describe('a picture under a frame', () => {
  test('shows its middle, and its edge once it was pushed as far as it goes', () => {
    const still = coverFrame({ x: 0, y: 0, scale: 1, angle: 0 }, picture, frame);
    expect(frameOver(still, picture, frame)).toMatchObject({ left: 0, width: 1 });
    expect(frameOver(still, picture, frame).top).toBeCloseTo(50 / 300);

    const pushed = coverFrame({ x: 80, y: 500, scale: 1, angle: 0 }, picture, frame);
    expect(pushed).toMatchObject({ x: 0, y: 50 });
    expect(frameOver(pushed, picture, frame).top).toBeCloseTo(0);
  });

  test('turned by a quarter, shows the part that lies under the frame', () => {
    // The picture now stands 600 wide and 800 high; moved down by 100, its upper part is in the frame.
    const placement = coverFrame({ x: 0, y: 100, scale: 2, angle: Math.PI / 2 }, picture, frame);
    const shown = frameOver(placement, picture, frame);
    expect(shown.left).toBeCloseTo(100 / 600);
    expect(shown.top).toBeCloseTo(200 / 800);
    expect(shown.width).toBeCloseTo(400 / 600);
    expect(shown.height).toBeCloseTo(200 / 800);
  });

  test('leaves no corner of the frame empty, however it was turned and pushed', () => {
    for (let angle = -3; angle <= 3; angle += 0.37) {
      for (const [x, y] of [
        [0, 0],
        [900, 0],
        [-300, 700],
        [20, -400],
      ]) {
        const placed = coverFrame({ x, y, scale: 0.2, angle }, picture, frame);
        for (const corner of corners()) expect(isOnPicture(corner, placed)).toBe(true);
      }
    }
  });
});

const corners = () =>
  [-1, 1].flatMap(side => [-1, 1].map(end => [(side * frame.width) / 2, (end * frame.height) / 2]));

/** Turns a point of the frame back into the picture's own directions. */
function isOnPicture([left, top]: number[], { x, y, scale, angle }: Placement) {
  const [dx, dy] = [left - x, top - y];
  const along = (dx * Math.cos(angle) + dy * Math.sin(angle)) / scale;
  const across = (dy * Math.cos(angle) - dx * Math.sin(angle)) / scale;
  const slack = 0.001;
  return Math.abs(along) <= picture.width / 2 + slack && Math.abs(across) <= picture.height / 2 + slack;
}

test.each([
  [
    { left: 0, top: 0.25, width: 1, height: 0.5 },
    { originX: 0, originY: 75, width: 400, height: 150 },
  ],
  [
    { left: -0.1, top: 0.9, width: 1.2, height: 0.5 },
    { originX: 0, originY: 270, width: 400, height: 30 },
  ],
  [
    { left: 1, top: 1, width: 0, height: 0 },
    { originX: 399, originY: 299, width: 1, height: 1 },
  ],
])('the frame %j in pixels', (part, pixels) => {
  expect(frameInPixels(part, picture)).toEqual(pixels);
});

test('a picture is made to fit and never grows', () => {
  expect(sizeWithin({ width: 3000, height: 4000 }, { width: 600, height: 1000 })).toEqual({
    width: 600,
    height: 800,
  });
  expect(sizeWithin(picture, { width: 600, height: 1000 })).toEqual(picture);
});
