import { getFullSizePhoto } from '@/platform/camera';
import { editPicture } from '@/platform/imageEditing';
import { quietly } from '@/utils/quietly';

/** Several of them travel in one report, so each is small. */
const size = { fitWithin: { width: 600, height: 600 }, quality: 0.4 };

/** The address of a new photo; none when there isn't one, for whatever reason. */
export async function takeDefectPhoto(): Promise<string | undefined> {
  const uri = await getFullSizePhoto('camera');
  if (!uri) return undefined;
  return (await quietly(editPicture(uri, size), 'A photo could not be made smaller.'))?.uri;
}
