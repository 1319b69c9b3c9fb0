import { composition, layer, moving } from './lottie.mjs';

const frames = 120;

const eye = (name, x) =>
  layer(name, {
    parent: 'look',
    position: [x, 378],
    scale: moving({ 0: [100, 100], 50: [100, 100], 54: [100, 10], 58: [100, 100], 120: [100, 100] }),
    svg: '<ellipse rx="10" ry="14" fill="#2C478B" />',
  });

const flap = (name, hinge, angle, svg) =>
  layer(name, {
    parent: 'parcel',
    position: hinge,
    turn: moving({ 0: 0, 30: angle, 60: 0, 90: angle, 120: 0 }, true),
    svg,
  });

const speck = (name, x, start, svg) =>
  layer(name, {
    position: moving({ 0: [x, 240], [start]: [x, 240], [start + 60]: [x, 95], [frames]: [x, 95] }),
    opacity: moving({ 0: 0, [start]: 0, [start + 15]: 100, [start + 40]: 100, [start + 60]: 0, [frames]: 0 }),
    svg,
  });

/** An open, empty parcel that looks around and blinks, while some dust rises from it. */
export const empty = composition({
  name: 'An empty parcel',
  size: 600,
  frames,
  framesPerSecond: 30,
  layers: [
    layer('parcel', { position: moving({ 0: [0, -30], 60: [0, -38], 120: [0, -30] }, true) }),
    layer('look', {
      parent: 'parcel',
      position: moving(
        { 0: [0, 0], 20: [-12, 0], 45: [-12, 0], 65: [12, 0], 95: [12, 0], 120: [0, 0] },
        true,
      ),
    }),
    eye('left eye', 262),
    eye('right eye', 338),
    layer('mouth', {
      parent: 'look',
      svg: '<path fill="none" stroke="#2C478B" stroke-width="7" stroke-linecap="round" d="M284 412a22 22 0 0 0 32 0" />',
    }),
    layer('front', {
      parent: 'parcel',
      svg: `<path fill="#CBD4EA" d="M172 300h256v150a16 16 0 0 1 -16 16H188a16 16 0 0 1 -16 -16z" />
        <path fill="#05683A" d="M280 300h40v32l-10 -7l-10 7l-10 -7l-10 7z" />`,
    }),
    flap(
      'left flap',
      [172, 300],
      8,
      '<path fill="#AEB9D6" d="M12 6L-66 32a8 8 0 0 0 -3 11L-52 74L12 42z" />',
    ),
    flap(
      'right flap',
      [428, 300],
      -8,
      '<path fill="#AEB9D6" d="M-12 6L66 32a8 8 0 0 1 3 11L52 74L-12 42z" />',
    ),
    speck('speck 1', 250, 0, '<circle r="9" fill="#8FC3A8" />'),
    speck('speck 2', 345, 25, '<circle r="12" fill="#AEB9D6" />'),
    speck('speck 3', 300, 55, '<circle r="7" fill="#FFD88A" />'),
    layer('inside', { parent: 'parcel', svg: '<path fill="#2C478B" d="M172 300L212 258H388L428 300z" />' }),
    layer('shadow', {
      position: [300, 460],
      scale: moving({ 0: [100, 100], 60: [90, 100], 120: [100, 100] }, true),
      svg: '<ellipse rx="128" ry="10" fill="#D5DAE7" />',
    }),
    layer('ground', { svg: '<circle cx="300" cy="300" r="230" fill="#F1F2F7" />' }),
  ],
});
