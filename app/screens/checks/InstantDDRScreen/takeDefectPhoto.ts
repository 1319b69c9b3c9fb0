import { getFullSizePhoto } from '@/platform/camera';
import { editPicture } from '@/platform/imageEditing';

/** Several of them travel in one report, so each is small. */
const size = { fitWithin: { width: 600, height: 600 }, quality: 0.4 };

/** The address of a new photo; none when there isn't one, for whatever reason. */
export async function takeDefectPhoto(): Promise<string | undefined> {
  const uri = await getFullSizePhoto('camera');
  return uri ? (await editPicture(uri, size).catch(() => undefined))?.uri : undefined;
}
