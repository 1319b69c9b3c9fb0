import type { Size } from '@/utils/cropping';
import { fileNameOf, safeFileName, withEnding } from '@/utils/fileNames';
import type { UploadFile } from '@/utils/formParts';

import { showAlert } from './dialogs';
import { editPicture, type PictureEdit } from './imageEditing';

type CapturedFile = {
  uri: string;
  /** The content of a photo, without a data address in front. */
  base64?: string;
  /** MIME type. */
  type: string;
  /** Bytes. */
  fileSize?: number;
  fileName: string;
  /** Seconds, of a video. */
  duration?: number;
};

/** A photo or video that was taken or picked. */
export type LaunchImageResponse = Omit<CapturedFile, 'duration'> & { assets: CapturedFile[] };

export const photoQuality = { camera: 0.6, gallery: 0.3, picture: 0.8 };
export const videoLimits = { seconds: 60, bytes: 60 * 1024 * 1024 };

/** Small enough for a driver's signal. */
const photoBox = { width: 600, height: 1000 };

const toResponse = (file: CapturedFile): LaunchImageResponse => {
  const { duration: _, ...first } = file;
  return { ...first, assets: [file] };
};

type Picked = { uri: string; name: string; type?: string };

/** Writes a picture as JPEG, or as the PNG that it is where it may be see-through. */
async function rewrite({ uri, name, type }: Picked, edit: PictureEdit, keepsPng = true) {
  const asPng = keepsPng && type === 'image/png';
  return {
    ...(await editPicture(uri, { ...edit, asPng })),
    name: withEnding(name, asPng ? 'png' : 'jpg'),
    type: asPng ? 'image/png' : 'image/jpeg',
  };
}

/** Scales a photo for a report. Screenshots are PNGs, and several times as large as a JPEG: only logos stay so. */
export async function toPhoto(
  { uri, name, type }: Picked,
  quality: number,
  isLogo = false,
): Promise<LaunchImageResponse> {
  const file = { uri, name: fileNameOf(name), type };
  const photo = await rewrite(file, { fitWithin: photoBox, quality, withBase64: true }, isLogo);
  return toResponse({
    uri: photo.uri,
    base64: photo.base64,
    type: photo.type,
    fileName: photo.name,
    fileSize: Math.floor(((photo.base64?.replace(/=+$/, '').length ?? 0) * 3) / 4),
  });
}

export type PictureChoice = {
  from: 'camera' | 'gallery';
  /** How many can be chosen together. The camera gives one. */
  most?: number;
  /** A larger picture is made small enough for this. Without it each keeps its size. */
  fitWithin?: Size;
  /** GIFs stay as they are, since only so they move. Otherwise they become a JPEG. */
  keepsGifs?: boolean;
  /** For a picture that has none: "photo.jpg". */
  name: string;
};

/** iPhones write their photos in a format that hardly anything else can show. */
export const isHeic = (type = '') => /^image\/hei[cf]/i.test(type);

/** The picture as others can show it. */
export async function rewritePicture(picture: Picked, fitWithin?: Size): Promise<UploadFile> {
  const { uri, name, type } = await rewrite(picture, { fitWithin, quality: photoQuality.picture });
  return { uri, name, type };
}

type PickedPicture = { uri: string; name?: string | null; type?: string };

/**
 * Photos tell where they were taken, which may be a home, so they are written anew: one that can't be isn't sent at all.
 * Pickers take some GIFs for a JPEG, so the name counts too.
 */
async function toPictureFile(
  { uri, name, type }: PickedPicture,
  { fitWithin, keepsGifs, name: otherwise }: Omit<PictureChoice, 'from'>,
): Promise<UploadFile> {
  const isGif = /^image\/gif$/i.test(type ?? '') || /\.gif$/i.test(name ?? '');
  if (isGif && keepsGifs)
    return { uri, name: safeFileName(name ?? '', withEnding(otherwise, 'gif')), type: 'image/gif' };

  const picture = { uri, name: safeFileName(name ?? '', otherwise), type };
  return type === 'image/png' && !fitWithin ? { ...picture, type } : rewritePicture(picture, fitWithin);
}

/** Picked pictures as they are sent. */
export async function toPictureFiles(
  picked: PickedPicture[],
  choice: Omit<PictureChoice, 'from'>,
): Promise<UploadFile[]> {
  const files: UploadFile[] = [];
  // One after the other: five photos that are being rewritten would fill a phone's memory.
  for (const picture of picked.slice(0, choice.most ?? 1)) files.push(await toPictureFile(picture, choice));
  return files;
}

type PickedVideo = Picked & { size?: number; seconds?: number };

export const toVideo = ({ uri, name, type, size, seconds }: PickedVideo): LaunchImageResponse =>
  toResponse({
    uri,
    type: type || 'video/mp4',
    fileName: name,
    fileSize: size,
    duration: seconds === undefined ? undefined : Math.round(seconds),
  });

/** Refuses a video that is too long or too large. What isn't known about it is not held against it. */
export function acceptVideo(
  video: LaunchImageResponse,
  mostBytes = videoLimits.bytes,
): LaunchImageResponse | undefined {
  const [{ duration = 0, fileSize = 0 }] = video.assets;
  if (duration <= videoLimits.seconds && fileSize <= mostBytes) return video;
  showAlert(
    'Alert',
    'Please select a video less than or equal to 1 minute and less than or equal to 60MB in size.',
  );
  return undefined;
}
