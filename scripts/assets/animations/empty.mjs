import { composition, layer, moving } from './lottie.mjs';

const frames = 120;

export const empty = composition({
  name: 'Nothing here',
  size: 600,
  frames,
  framesPerSecond: 30,
  layers: [
    layer('box', {
      position: moving(
        [
          [0, [0, 0]],
          [60, [0, -12]],
          [frames, [0, 0]],
        ],
        true,
      ),
      svg: `<path fill="#2C478B" d="M170 260h260v160a20 20 0 0 1 -20 20H190a20 20 0 0 1 -20 -20z" />
        <path fill="#5B76B8" d="M170 260l40 -50h180l40 50z" />`,
    }),
    layer('shadow', { svg: '<ellipse cx="300" cy="480" rx="140" ry="14" fill="#D5DAE7" />' }),
  ],
});
