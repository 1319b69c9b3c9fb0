import { useEffect, useEffectEvent, useState } from 'react';

import { isPictureThere, pickPictures, takeLostFile, type PictureChoice } from '@/platform/camera';
import type { UploadFile } from '@/utils/formParts';

import type { HeldPhoto } from './usePhotos';

/**
 * Photos that are sent in full size, GIFs included: at most so many, in the order chosen. `PhotoStrip` shows them.
 * `onFailure` is told when the camera or the gallery can't be had; the photos chosen so far stay. Of the `initial` ones,
 * those that are still on the device do. With `wasBusy` one was being taken when the phone closed the app.
 */
export function usePickedPhotos(
  most: number,
  onFailure: (from: PictureChoice['from']) => void,
  initial: UploadFile[] = [],
  wasBusy = false,
) {
  const [photos, setPhotos] = useState(initial);
  const [isBusy, setIsBusy] = useState(wasBusy);
  const remove = (...gone: HeldPhoto[]) => setPhotos(held => held.filter(photo => !gone.includes(photo)));

  const removeLost = useEffectEvent(() =>
    initial.forEach(async photo => (await isPictureThere(photo.uri)) || remove(photo)),
  );
  const addTaken = useEffectEvent((uri?: string) => {
    if (uri) setPhotos(held => [...held, { uri, name: 'photo.jpg', type: 'image/jpeg' }].slice(0, most));
    setIsBusy(false);
  });
  useEffect(() => removeLost(), []);
  useEffect(() => {
    if (wasBusy) takeLostFile().then(addTaken, () => addTaken());
  }, [wasBusy]);

  async function pick(from: PictureChoice['from']) {
    if (isBusy) return;
    setIsBusy(true);
    try {
      const picked = await pickPictures({
        from,
        most: most - photos.length,
        keepsGifs: true,
        name: 'photo.jpg',
      });
      setPhotos(held => [...held, ...picked].slice(0, most));
    } catch {
      onFailure(from);
    }
    setIsBusy(false);
  }

  return {
    photos,
    remove,
    /** Opens the camera or the gallery. Absent once there are enough. */
    pick: photos.length < most ? pick : undefined,
    /** Photos are on their way: what sends them waits for it. */
    isBusy,
  };
}
