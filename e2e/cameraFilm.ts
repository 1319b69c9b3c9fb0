import { readFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';

import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

const [width, height] = [320, 240];
/** In pixels. A code is 21 dots wide. */
const dot = 8;
const secondsEach = 2;

/** A frame in grey: first the brightness, then neutral colours. */
async function frameOf(text: string): Promise<Buffer> {
  const { symbol } = await writeBarcode(text, { format: 'QRCode' });
  const frame = Buffer.alloc(width * height * 1.5, 128);
  frame.fill(235, 0, width * height);
  const [left, top] = [(width - symbol.width * dot) / 2, (height - symbol.height * dot) / 2];
  symbol.data.forEach((brightness, i) => {
    if (brightness > 127) return;
    const x = left + (i % symbol.width) * dot;
    const y = top + Math.floor(i / symbol.width) * dot;
    for (let row = 0; row < dot; row++) frame.fill(16, (y + row) * width + x, (y + row) * width + x + dot);
  });
  return frame;
}

/** Writes the film that a browser shows as its camera's picture: QR codes, one after the other. */
export async function filmCodes(path: string, texts: string[]): Promise<void> {
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasmBinary).buffer } });
  const frames = (await Promise.all(texts.map(frameOf))).flatMap(frame => Array(secondsEach * 5).fill(frame));
  const head = Buffer.from(`YUV4MPEG2 W${width} H${height} F5:1 Ip A1:1 C420jpeg\n`);
  await writeFile(path, Buffer.concat([head, ...frames.flatMap(frame => [Buffer.from('FRAME\n'), frame])]));
}
