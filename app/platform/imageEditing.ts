import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import { frameInPixels, sizeWithin, wholePicture, type Frame, type Size } from '@/utils/cropping';

import { keptFiles } from './keptFiles';

/** What to do with a picture, in this order. It is set upright in any case. */
export type PictureEdit = {
  /** Degrees clockwise. */
  turn?: number;
  /** The part of the turned picture that stays. */
  frame?: Frame;
  /** It is made small enough for this. */
  fitWithin?: Size;
  /** 0 to 1. */
  quality?: number;
  withBase64?: boolean;
  /** Keeps what is see-through. Otherwise it becomes a JPEG file. */
  asPng?: boolean;
};

export type EditedPicture = Size & { uri: string; base64?: string };

/** Writes an edited copy of a picture. */
export async function editPicture(uri: string, edit: PictureEdit): Promise<EditedPicture> {
  const { turn = 0, frame = wholePicture, fitWithin, quality = 0.9, withBase64 = false, asPng } = edit;

  const turning = ImageManipulator.manipulate(keptFiles.locate(uri));
  if (turn) turning.rotate(turn);
  const turned = await turning.renderAsync();
  const part = frameInPixels(frame, turned);
  const size = fitWithin ? sizeWithin(part, fitWithin) : part;

  const cropping = ImageManipulator.manipulate(turned)
    .crop(part)
    .resize({ width: size.width, height: size.height });
  const picture = await cropping.renderAsync();
  const saved = await picture.saveAsync({
    format: asPng ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: quality,
    base64: withBase64,
  });

  // Photos are large, and the system is slow to notice that nobody holds them any more.
  [turning, turned, cropping, picture].forEach(held => held.release());
  return saved;
}
