import { useState } from 'react';

import { useImageUpload } from '@/hooks/useImageUpload';
import { useStableCallback } from '@/hooks/useStableCallback';
import type { LaunchImageResponse } from '@/platform/camera';
import type { CheckQuestion } from '@/records/checks';
import { store } from '@/store/store';

import { isTypedPhoto } from './engine/questionKinds';
import { openForm } from './openCheck';
import { useTypedPhotoCheck } from './useTypedPhotoCheck';

/**
 * The photos of a check. One is taken at a time, for the question that asked last. `onPhoto` gets it once it is
 * accepted, and none when it was refused.
 */
export function useQuestionPhotos(onPhoto: (question: CheckQuestion, photo?: string) => void) {
  const [waiting, setWaiting] = useState<CheckQuestion>();
  const { accepts, isChecking } = useTypedPhotoCheck();

  const take = useStableCallback(async (photo: LaunchImageResponse) => {
    if (!waiting || !photo.uri) return;
    const form = openForm(store.getState());
    const isAccepted = await accepts(waiting, photo);
    // The driver may have begun another check meanwhile.
    if (openForm(store.getState()) === form) onPhoto(waiting, isAccepted ? photo.base64 : undefined);
  });
  const { ToastComponent, uploadImageModel, onCamerPress, isImageUploading } = useImageUpload(take);

  const choosePhoto = useStableCallback((question: CheckQuestion) => {
    setWaiting(question);
    if (isTypedPhoto(question)) void onCamerPress();
    else uploadImageModel();
  });

  return {
    chooser: ToastComponent,
    choosePhoto,
    /** The question whose photo is being taken right now. */
    photographed: isImageUploading ? waiting : undefined,
    isChecking,
    isBusy: isChecking || isImageUploading,
  };
}
