import { composition, layer, moving } from './lottie.mjs';

const frames = 96;

/**
 * Scenery that passes from right to left once in a loop, ahead of the rest by `delay`, a share of the loop. It fades in
 * and out at both ends, since the picture has no frame behind which it could disappear.
 */
function passing(name, { y, delay, from, to, scale, svg }) {
  const fade = 12;
  const start = from + (to - from) * delay;
  const turn = Math.round(frames * (1 - delay));
  const ways = delay
    ? {
        position: { 0: [start, y], [turn]: [to, y], [turn + 1]: [from, y], [frames]: [start, y] },
        opacity: {
          0: 100,
          [turn - fade]: 100,
          [turn]: 0,
          [turn + 1]: 0,
          [turn + 1 + fade]: 100,
          [frames]: 100,
        },
      }
    : {
        position: { 0: [from, y], [frames]: [to, y] },
        opacity: { 0: 0, [fade]: 100, [frames - fade]: 100, [frames]: 0 },
      };
  return layer(name, { position: moving(ways.position), opacity: moving(ways.opacity), scale, svg });
}

const cloud = (name, y, delay, scale, from, to) =>
  passing(name, {
    ...{ y, delay, scale, from, to },
    svg: '<path fill="#fff" d="M-66 24a26 26 0 0 1 0 -52a44 44 0 0 1 80 -14a34 34 0 0 1 50 30a18 18 0 0 1 -2 36z" />',
  });

const tree = (name, delay, scale) =>
  passing(name, {
    ...{ y: 800, delay, scale, from: 860, to: 220 },
    svg: `<path fill="none" stroke="#6B5F73" stroke-width="9" stroke-linecap="round" d="M0 0v-90M0 -50l20 -22" />
      <path fill="#6DB191" d="M-48 -92a48 48 0 0 1 10 -92a48 48 0 0 1 76 0a48 48 0 0 1 10 92a66 66 0 0 1 -96 0" />`,
  });

const dash = (name, delay) =>
  passing(name, {
    ...{ y: 838, delay, from: 960, to: 120 },
    svg: '<path fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" d="M-40 0H40" />',
  });

const gust = (name, y, start) =>
  layer(name, {
    position: [172, y],
    opacity: moving({ 0: 0, [start]: 0, [start + 12]: 100, [start + 24]: 0, [frames]: 0 }),
    svg: '<path fill="none" stroke="#8F9DC4" stroke-width="10" stroke-linecap="round" d="M-36 0H36" />',
  });

/** A part of the lorry that moves on its springs. It is drawn in the lorry's frame of 240 by 126, which "place" scales. */
const sprung = (name, file, [x, y, width, height]) =>
  layer(name, {
    parent: 'lorry',
    svg: `<image href="${file}" x="${x}" y="${y}" width="${width}" height="${height}" />`,
  });

const wheel = (name, x) =>
  layer(name, {
    parent: 'place',
    position: [x, 106.5],
    turn: moving({ 0: 0, [frames]: 3 * 360 }),
    svg: '<image href="wheel.svg" x="-18.5" y="-18.5" width="37" height="37" />',
  });

export const truck = composition({
  name: 'A lorry on its way',
  size: 1080,
  frames,
  framesPerSecond: 30,
  layers: [
    layer('place', { position: [228, 488], scale: 260 }),
    layer('lorry', {
      parent: 'place',
      position: moving({ 0: [0, 0], 24: [0, -1.6], 48: [0, 0], 72: [0, -1.6], 96: [0, 0] }, true),
    }),
    wheel('front wheel', 202),
    wheel('rear wheel', 49.5),
    sprung('cab', 'cab.svg', [167, 10, 70, 100]),
    sprung('body', 'body.svg', [0, 0, 240, 126]),
    gust('gust 1', 560, 8),
    gust('gust 2', 630, 34),
    gust('gust 3', 700, 60),
    layer('shadow', { svg: '<ellipse cx="540" cy="814" rx="300" ry="9" fill="#403A48" />' }),
    dash('dash 1', 0),
    dash('dash 2', 0.25),
    dash('dash 3', 0.5),
    dash('dash 4', 0.75),
    layer('road', { svg: '<rect x="50" y="794" width="980" height="84" rx="42" fill="#56505F" />' }),
    tree('tree 1', 0, 190),
    tree('tree 2', 0.28, 140),
    tree('tree 3', 0.5, 175),
    tree('tree 4', 0.78, 150),
    layer('near hill', { svg: '<path fill="#A9D2BC" d="M190 800C330 640 560 600 892 800z" />' }),
    layer('far hill', {
      svg: '<path fill="#C5DDD6" d="M170 800C260 500 520 480 640 640C720 540 850 560 910 800z" />',
    }),
    cloud('cloud 1', 340, 0.15, 100, 850, 230),
    cloud('cloud 2', 250, 0.6, 75, 800, 280),
    cloud('cloud 3', 420, 0.8, 60, 880, 200),
    layer('sun', { svg: '<circle cx="730" cy="270" r="66" fill="#FFE0A3" />' }),
    layer('sky', { svg: '<circle cx="540" cy="520" r="450" fill="#E3EBF7" />' }),
  ],
});
