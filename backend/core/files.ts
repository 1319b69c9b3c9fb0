import type { World } from '../world';
import { isFile, type UploadedFile } from './bodies';

/** Stands in records for the stand-in's own address. Answers replace it by the address that the request was sent to. */
export const here = 'http://stand-in.invalid';

const dataUrl = /^data:([^;,]+)[^,]*,\s*(.+)$/s;

/** Stores an uploaded file, or a picture sent as a data URL, and gives its address. */
export function keepFile(world: World, sent: unknown, folder = '/kept'): string | null {
  const file = isFile(sent) ? sent : fromDataUrl(sent);
  if (!file?.data.length) return null;
  const extension = file.type.split('/')[1]?.replace('jpeg', 'jpg') ?? 'bin';
  const path = `${folder}/${world.files.size + 1}.${extension}`;
  world.files.set(path, file);
  return here + path;
}

function fromDataUrl(text: unknown): UploadedFile | undefined {
  const [, type, data] = (typeof text === 'string' && text.match(dataUrl)) || [];
  return data ? { name: 'picture', type, data: Buffer.from(data, 'base64') } : undefined;
}

/** The file name for a name: "claire-dobson.png" for "Claire Dobson". Pictures are drawn from their file name. */
export const fileNameOf = (name: string) => `${name.toLowerCase().replace(/\W+/g, '-')}.png`;

export const nameIn = (file: string) =>
  file
    .replace(/\.\w+$/, '')
    .split('-')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
