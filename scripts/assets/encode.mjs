import { Buffer } from 'node:buffer';
import gifenc from 'gifenc';
import jpeg from 'jpeg-js';
import UPNG from 'upng-js';

const { GIFEncoder, applyPalette, quantize } = gifenc;

/** With at most 256 colours: all that flat drawings need, at a third of the size. */
export const png = ({ width, height, pixels }) =>
  Buffer.from(UPNG.encode([pixels.buffer], width, height, 256));

export const jpg = ({ width, height, pixels }) => jpeg.encode({ width, height, data: pixels }, 88).data;

/** Frames share one palette, and each writes only the pixels that changed: the rest is transparent. */
export function gif(frames, milliseconds) {
  const { width, height } = frames[0];
  const sample = new Uint8Array(frames.slice(0, 4).flatMap(frame => [...frame.pixels]));
  const palette = quantize(sample, 255);
  const unchanged = palette.length;
  palette.push([0, 0, 0]);

  const file = GIFEncoder();
  let before;
  for (const frame of frames) {
    const indexes = applyPalette(frame.pixels, palette.slice(0, unchanged));
    const written = before
      ? indexes.map((colour, i) => (colour === before[i] ? unchanged : colour))
      : indexes;
    file.writeFrame(written, width, height, {
      palette: before ? undefined : palette,
      delay: milliseconds,
      transparent: Boolean(before),
      transparentIndex: unchanged,
      dispose: 1,
    });
    before = indexes;
  }
  file.finish();
  return Buffer.from(file.bytes());
}
