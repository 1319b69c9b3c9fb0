import { getFullSizePhoto } from '@/platform/camera';
import { editPicture } from '@/platform/imageEditing';
import { quietly } from '@/utils/quietly';

/** A report may have several photos, so each is small. */
const size = { fitWithin: { width: 600, height: 600 }, quality: 0.4 };

/** Takes a photo and gives its address; nothing if there is none, for whatever reason. */
export async function takeDefectPhoto(): Promise<string | undefined> {
  const uri = await getFullSizePhoto('camera');
  if (!uri) return undefined;
  return (await quietly(editPicture(uri, size), 'A photo could not be made smaller.'))?.uri;
}
