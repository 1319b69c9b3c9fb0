import { getRandomLightColorWithOpacity, hexToRgba } from './colors';

test.each([
  ['#05683A', 0.2, 'rgba(5, 104, 58, 0.2)'],
  ['2C478B', 1, 'rgba(44, 71, 139, 1)'],
  ['red', 0.1, 'rgba(0, 0, 0, 0.1)'],
  ['#05683A', 1.5, ''],
  ['#05683A', undefined, ''],
])('tints %p by %p', (hex, alpha, tint) => {
  expect(hexToRgba(hex, alpha)).toBe(tint);
});

test('random colours are light', () => {
  const channels = getRandomLightColorWithOpacity(3).match(/\d+/g)!.map(Number);
  expect(channels).toHaveLength(4);
  expect(channels.pop()).toBe(1);
  expect(Math.min(...channels)).toBeGreaterThanOrEqual(100);
  expect(Math.max(...channels)).toBeLessThanOrEqual(255);
});
