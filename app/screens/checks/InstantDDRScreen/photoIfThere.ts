import { keptFiles } from '@/platform/keptFiles';
import { setInstantDDROdoData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

/** The address of a photo from the last start, if the file still exists: without its file, the report couldn't be sent. */
export const photoIfThere = async (uri?: string) => (uri && (await keptFiles.isThere(uri)) ? uri : undefined);

export async function dropLostTrailerPhoto(): Promise<void> {
  const { trailer_image } = store.getState().vehicleChecks.instantDDR;
  if (trailer_image && !(await photoIfThere(trailer_image)))
    store.dispatch(setInstantDDROdoData({ trailer_image: '' }));
}
