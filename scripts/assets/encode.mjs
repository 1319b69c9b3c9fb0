import { Buffer } from 'node:buffer';
import gifenc from 'gifenc';
import jpeg from 'jpeg-js';
import UPNG from 'upng-js';

/** A PNG with at most 256 colours, enough for flat drawings, at a third of the size. */
export const png = ({ width, height, pixels }) =>
  Buffer.from(UPNG.encode([pixels.buffer], width, height, 256));

export const jpg = ({ width, height, pixels }) => jpeg.encode({ width, height, data: pixels }, 88).data;

function coloursOf({ pixels }) {
  const colours = new Int32Array(pixels.length / 4);
  for (let i = 0, at = 0; i < colours.length; i++, at += 4) {
    colours[i] = (pixels[at] << 16) | (pixels[at + 1] << 8) | pixels[at + 2];
  }
  return colours;
}

const channels = colour => [colour >> 16, (colour >> 8) & 255, colour & 255];

/** The most frequent colours. Areas keep theirs exactly; only blends at edges are rounded. */
function paletteOf(frames, size) {
  const counts = new Map();
  for (const colours of frames) {
    for (const colour of colours) counts.set(colour, (counts.get(colour) ?? 0) + 1);
  }
  return [...counts]
    .sort((a, b) => b[1] - a[1] || a[0] - b[0])
    .slice(0, size)
    .map(([colour]) => channels(colour));
}

function nearestIn(palette) {
  const known = new Map();
  return colour => {
    if (!known.has(colour)) {
      const [r, g, b] = channels(colour);
      const distances = palette.map(entry => (entry[0] - r) ** 2 + (entry[1] - g) ** 2 + (entry[2] - b) ** 2);
      known.set(colour, distances.indexOf(Math.min(...distances)));
    }
    return known.get(colour);
  };
}

/**
 * An animated GIF, whose frames only contain pixels that have changed. Pixels of a GIF can't be half see-through: with
 * `ground`, the colour behind the images, that colour becomes see-through, and soft edges look right on similar
 * backgrounds.
 */
export function gif(images, milliseconds, ground) {
  const { width, height } = images[0];
  const frames = images.map(coloursOf);
  const palette = paletteOf(
    frames.filter((_, i) => i % 8 === 0),
    255,
  );
  const nearest = nearestIn(palette);
  const transparentIndex = palette.length;
  const clearIndex = ground ? nearest(parseInt(ground.slice(1), 16)) : -1;

  const file = gifenc.GIFEncoder();
  let before;
  for (const colours of frames) {
    const indexes = new Uint8Array(colours.length);
    for (let i = 0; i < colours.length; i++) {
      const index = nearest(colours[i]);
      indexes[i] = index === clearIndex ? transparentIndex : index;
    }
    const keeps = before && !ground;
    file.writeFrame(
      keeps ? indexes.map((index, i) => (index === before[i] ? transparentIndex : index)) : indexes,
      width,
      height,
      {
        palette: before ? undefined : [...palette, [0, 0, 0]],
        delay: milliseconds,
        transparent: true,
        transparentIndex,
        // Clears the last frame, whose pixels would otherwise show through.
        dispose: ground ? 2 : 1,
      },
    );
    before = indexes;
  }
  file.finish();
  return Buffer.from(file.bytes());
}
