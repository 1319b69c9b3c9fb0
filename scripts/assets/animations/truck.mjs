import { composition, layer, moving } from './lottie.mjs';

const frames = 120;
const left = 90;
const right = 990;

/**
 * Scenery that passes from right to left once a loop, `delay` (a share of the loop) after the start. It fades in and
 * out, since the picture has no frame behind which it could vanish.
 */
function passing(name, { y, delay, scale, svg }) {
  const turn = Math.round(frames * (1 - delay)) % frames;
  const start = turn ? right + (left - right) * delay : right;
  const fade = 14;
  const position = turn
    ? [
        [0, [start, y]],
        [turn, [left, y]],
        [turn + 1, [right, y]],
        [frames, [start, y]],
      ]
    : [
        [0, [right, y]],
        [frames, [left, y]],
      ];
  const opacity = turn
    ? [
        [0, 100],
        [turn - fade, 100],
        [turn, 0],
        [turn + 1, 0],
        [turn + fade, 100],
        [frames, 100],
      ]
    : [
        [0, 0],
        [fade, 100],
        [frames - fade, 100],
        [frames, 0],
      ];
  return layer(name, { position: moving(position), opacity: moving(opacity), scale, svg });
}

const dash = '<path fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" d="M-42 0H42" />';
const cloud =
  '<path fill="#fff" d="M-66 24a26 26 0 0 1 0 -52a44 44 0 0 1 80 -14a34 34 0 0 1 50 30a18 18 0 0 1 -2 36z" />';
const tree = `
  <path fill="none" stroke="#7B8CB8" stroke-width="12" stroke-linecap="round" d="M0 0v-90" />
  <path fill="#8FC3A8" d="M-48 -96a48 48 0 0 1 10 -92a48 48 0 0 1 76 0a48 48 0 0 1 10 92a60 60 0 0 1 -96 0" />`;
const wind = '<path fill="none" stroke="#AEB9D6" stroke-width="10" stroke-linecap="round" d="M-40 0H40" />';

/** Everything of the lorry is drawn in its frame of 240 by 126; the layer "place" brings that to its size. */
const bounce = moving(
  [
    [0, [0, 0]],
    [15, [0, -1.4]],
    [30, [0, 0]],
    [45, [0, -0.8]],
    [60, [0, 0]],
    [75, [0, -1.4]],
    [90, [0, 0]],
    [105, [0, -0.8]],
    [frames, [0, 0]],
  ],
  true,
);
const part = (name, x, y, width, height, file) =>
  layer(name, {
    parent: 'lorry',
    svg: `<image href="${file}.svg" x="${x}" y="${y}" width="${width}" height="${height}" />`,
  });
const wheel = (name, x) =>
  layer(name, {
    parent: 'place',
    position: [x, 106.5],
    turn: moving([
      [0, 0],
      [frames, 360 * 3],
    ]),
    svg: '<image href="wheel.svg" x="-18.500" y="-18.500" width="37" height="37" />',
  });

const gust = (name, y, start) =>
  layer(name, {
    position: moving([
      [0, [150, y]],
      [frames, [150, y]],
    ]),
    svg: wind,
    opacity: moving([
      [0, 0],
      [start, 0],
      [start + 15, 100],
      [start + 30, 0],
      [frames, 0],
    ]),
  });

export const truck = composition({
  name: 'A lorry on its way',
  size: 1080,
  frames,
  framesPerSecond: 30,
  layers: [
    layer('place', { position: [190, 440], scale: 290 }),
    layer('lorry', { parent: 'place', position: bounce }),
    wheel('front wheel', 202),
    wheel('rear wheel', 49.5),
    part('cab', 167, 10, 70, 100, 'cab'),
    part('body', 0, 0, 240, 126, 'body'),
    gust('gust 1', 520, 10),
    gust('gust 2', 600, 40),
    gust('gust 3', 680, 70),
    ...[0, 0.25, 0.5, 0.75].map((delay, i) => passing(`dash ${i + 1}`, { y: 838, delay, svg: dash })),
    layer('road', { svg: '<rect x="60" y="796" width="960" height="84" rx="42" fill="#605866" />' }),
    ...[0, 0.3, 0.55, 0.8].map((delay, i) =>
      passing(`tree ${i + 1}`, { y: 800, delay, scale: [110, 85, 120, 95][i], svg: tree }),
    ),
    passing('cloud 1', { y: 330, delay: 0.2, svg: cloud }),
    passing('cloud 2', { y: 260, delay: 0.7, scale: 75, svg: cloud }),
    layer('hill 1', { svg: '<path fill="#CDE5D8" d="M130 800C220 640 420 640 560 800z" />' }),
    layer('hill 2', { svg: '<path fill="#DCEBE3" d="M430 800C560 600 800 600 950 800z" />' }),
    layer('sun', { svg: '<circle cx="760" cy="300" r="70" fill="#FFE3A8" />' }),
    layer('sky', { svg: '<circle cx="540" cy="520" r="450" fill="#E3EAF6" />' }),
  ],
});
