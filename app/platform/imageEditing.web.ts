import { frameInPixels, sizeWithin, turnedSize, wholePicture } from '@/utils/cropping';

import type { EditedPicture, PictureEdit } from './imageEditing';
import { keptFiles } from './keptFiles.web';

export type { EditedPicture, PictureEdit };

/** iPhones' browsers draw nothing on a larger canvas. */
const surelyDrawn = { width: 4096, height: 4096 };

export async function editPicture(uri: string, edit: PictureEdit): Promise<EditedPicture> {
  // Also turns a photo upright.
  const picture = await createImageBitmap(await keptFiles.read(uri));
  try {
    const { fitWithin = surelyDrawn } = edit;
    return await draw(picture, edit).catch(() => draw(picture, { ...edit, fitWithin }));
  } finally {
    picture.close();
  }
}

async function draw(picture: ImageBitmap, edit: PictureEdit): Promise<EditedPicture> {
  const { turn = 0, frame = wholePicture, fitWithin, quality = 0.9, withBase64 = false, asPng } = edit;
  const angle = (turn * Math.PI) / 180;
  const turned = turnedSize(picture, angle);
  const part = frameInPixels(frame, turned);
  const size = fitWithin ? sizeWithin(part, fitWithin) : part;

  const canvas = document.createElement('canvas');
  canvas.width = size.width;
  canvas.height = size.height;
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  if (!asPng) {
    // A JPEG makes see-through parts black, and the text on them unreadable.
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  context.scale(size.width / part.width, size.height / part.height);
  context.translate(turned.width / 2 - part.originX, turned.height / 2 - part.originY);
  context.rotate(angle);
  context.drawImage(picture, -picture.width / 2, -picture.height / 2);

  const type = asPng ? 'image/png' : 'image/jpeg';
  const file = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, type, quality));
  const base64 = withBase64 ? canvas.toDataURL(type, quality).split(',')[1] : undefined;
  // Gives the canvas's memory back at once: some browsers keep it for long.
  canvas.width = 0;
  if (!file) throw new Error('The picture could not be drawn.');
  return { uri: URL.createObjectURL(file), width: size.width, height: size.height, base64 };
}
