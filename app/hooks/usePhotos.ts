import { useState, type ReactNode } from 'react';

import type { LaunchImageResponse } from '@/platform/camera';
import type { FormParts } from '@/utils/formParts';

import { useImageUpload } from './useImageUpload';

export type HeldPhoto = Pick<LaunchImageResponse, 'uri' | 'base64'>;

/** What `PhotoStrip` draws. */
export type Photos = {
  photos: HeldPhoto[];
  remove: (...gone: HeldPhoto[]) => void;
  /** Asks for another photo. Absent once there are enough. */
  add?: () => void;
  /** A photo is being taken or made smaller: what sends them waits for it. */
  isBusy: boolean;
  /** Asks where a photo shall come from. */
  chooser?: ReactNode;
};

/** Each pick writes a new file, also of the same photo. */
const isSame = (a: HeldPhoto, b: HeldPhoto) => (a.base64 ? a.base64 === b.base64 : a.uri === b.uri);

/** A company's logo. */
export const useLogo = () => usePhotos(1, [], true);

/** The photos that go with a form or a message, at most so many. */
export function usePhotos(most: number, initial: HeldPhoto[] = [], isLogo = false): Photos {
  const [photos, setPhotos] = useState(initial);
  const { ToastComponent, uploadImageModel, isImageUploading } = useImageUpload(
    photo =>
      setPhotos(held =>
        held.length < most && !held.some(other => isSame(other, photo)) ? [...held, photo] : held,
      ),
    isLogo,
  );
  return {
    photos,
    remove: (...gone) => setPhotos(held => held.filter(photo => !gone.includes(photo))),
    add: photos.length < most ? () => uploadImageModel() : undefined,
    isBusy: isImageUploading,
    chooser: ToastComponent,
  };
}

/** Photos as parts of a form: `photoParts(photos, 'images', 'report')` gives `images[0]` with the file "report0.jpg". */
export const photoParts = (photos: HeldPhoto[], part: string, file: string): FormParts =>
  photos.map(({ uri }, i) => [`${part}[${i}]`, { uri, name: `${file}${i}.jpg`, type: 'image/jpeg' }]);
