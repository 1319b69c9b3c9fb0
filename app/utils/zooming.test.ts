import { moveBy, unzoomed, zoomAround } from './zooming';

const frame = { width: 300, height: 400 };

test('what lies under the fingers stays there', () => {
  const point = { x: 60, y: -80 };
  const once = zoomAround(unzoomed, 2, point, frame);
  const twice = zoomAround(once, 1.5, point, frame);
  // Where the spot that was at `point` in the beginning has moved to.
  expect(twice).toEqual({ scale: 3, x: point.x * (1 - 3), y: point.y * (1 - 3) });
});

test('the picture always fills its frame', () => {
  expect(moveBy(unzoomed, { x: 50, y: 50 }, frame)).toEqual(unzoomed);
  expect(moveBy({ scale: 2, x: 0, y: 0 }, { x: 900, y: -900 }, frame)).toEqual({ scale: 2, x: 150, y: -200 });
  const middle = expect.closeTo(0);
  const small = zoomAround({ scale: 2, x: 150, y: -200 }, 0.1, { x: 0, y: 0 }, frame);
  expect(small).toEqual({ scale: 1, x: middle, y: middle });
});
