import { textFactor, textRatio } from './sizing';

test.each([
  ['ios', 800, { 319: 0.75, 320: 0.875, 374: 0.875, 375: 1, 750: 1, 751: 1.1 }],
  ['ios', 1530, { 375: 1, 750: 1 }],
  ['ios', 1531, { 374: 0.875, 375: 1.1, 750: 1.1 }],
  ['android', 800, { 320: 0.75, 321: 0.875, 360: 0.875, 361: 0.9, 749: 0.9, 750: 1.1 }],
  ['android', 1531, { 360: 0.875, 361: 1, 749: 1, 750: 1.1 }],
])('scales fonts on %s in a window %d high by its width', (platform, height, factors) => {
  const widths = Object.keys(factors).map(Number);
  expect(widths.map(width => textFactor(platform, width, height))).toEqual(Object.values(factors));
});

test('no size stays no size', () => {
  expect(textRatio(undefined)).toBeUndefined();
});
