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

/** Writes an edited copy of a picture. Nothing that a photo tells beside it, such as where it was taken, goes along. */
export async function editPicture(uri: string, edit: PictureEdit): Promise<EditedPicture> {
  const { turn = 0, frame = wholePicture, fitWithin, quality = 0.9, withBase64 = false, asPng } = edit;

  const held: { release: () => void }[] = [];
  const hold = <Held extends { release: () => void }>(one: Held) => {
    held.push(one);
    return one;
  };
  try {
    const turning = hold(ImageManipulator.manipulate(keptFiles.locate(uri)));
    if (turn) turning.rotate(turn);
    let picture = hold(await turning.renderAsync());
    const part = frameInPixels(frame, picture);
    const size = fitWithin ? sizeWithin(part, fitWithin) : part;
    // Each step holds the picture once more: a phone may not have the room for a large one.
    if (size.width !== picture.width || size.height !== picture.height) {
      const cropping = hold(ImageManipulator.manipulate(picture));
      picture = hold(
        await cropping.crop(part).resize({ width: size.width, height: size.height }).renderAsync(),
      );
    }
    return await picture.saveAsync({
      format: asPng ? SaveFormat.PNG : SaveFormat.JPEG,
      compress: quality,
      base64: withBase64,
    });
  } finally {
    // Photos are large, and the system is slow to notice that nobody holds them any more.
    held.forEach(one => one.release());
  }
}
