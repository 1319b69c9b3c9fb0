import { useEffect, useEffectEvent, useState } from 'react';

import { pickPictures, takeLostPicture, type PictureChoice } from '@/platform/camera';
import type { UploadFile } from '@/utils/formParts';

import { useLostFiles, type HeldPhoto } from './usePhotos';

const choice = { keepsGifs: true, name: 'photo.jpg' };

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

  useLostFiles(initial, remove);

  const add = (from: PictureChoice['from'], taking: Promise<UploadFile[]>) =>
    taking
      .then(
        taken => setPhotos(held => [...held, ...taken].slice(0, most)),
        () => onFailure(from),
      )
      .then(() => setIsBusy(false));
  const addLost = useEffectEvent(() => add('camera', takeLostPicture(choice)));
  useEffect(() => {
    if (wasBusy) void addLost();
  }, [wasBusy]);

  async function pick(from: PictureChoice['from']) {
    if (isBusy) return;
    setIsBusy(true);
    await add(from, pickPictures({ ...choice, from, most: most - photos.length }));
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
