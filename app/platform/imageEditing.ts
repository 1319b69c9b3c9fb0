import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import { frameInPixels, sizeWithin, wholePicture, type Frame, type Size } from '@/utils/cropping';

import { keptFiles } from './keptFiles';

/** What to do with a picture, in this order. It is also turned upright, as its camera was held. */
export type PictureEdit = {
  /** Degrees clockwise. */
  turn?: number;
  /** The part of the turned picture that stays. */
  frame?: Frame;
  /** The largest size of the result. */
  fitWithin?: Size;
  /** 0 to 1. */
  quality?: number;
  withBase64?: boolean;
  /** Gives a PNG, whose see-through parts stay. Otherwise the result is a JPEG. */
  asPng?: boolean;
};

export type EditedPicture = Size & { uri: string; base64?: string };

/** Writes an edited copy of a picture, without the place and time that a camera notes in its photos. */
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
    // Each step holds another copy of the picture: steps that change nothing are left out, or a large photo fills the
    // memory.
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
    // Frees the copies at once: the system would be slow to notice that nobody needs them.
    held.forEach(one => one.release());
  }
}
