import { useState } from 'react';

import { useImageUpload } from '@/hooks/useImageUpload';
import { useStableCallback } from '@/hooks/useStableCallback';
import type { LaunchImageResponse } from '@/platform/camera';
import type { CheckQuestion } from '@/records/checks';
import { store } from '@/store/store';

import { isTypedPhoto } from './engine/questionKinds';
import { answerTo, openForm, saveAnswer } from './openCheck';
import { useTypedPhotoCheck } from './useTypedPhotoCheck';

/**
 * The photos of a check. One is taken at a time, and is its answer's at once; one that is refused afterwards is taken out
 * again.
 */
export function useQuestionPhotos() {
  const [waiting, setWaiting] = useState<CheckQuestion>();
  const { accepts, isChecking } = useTypedPhotoCheck();

  const take = useStableCallback(async (photo: LaunchImageResponse) => {
    if (!waiting || !photo.uri) return;
    const form = openForm(store.getState());
    saveAnswer(waiting, { photo: photo.base64 });
    const { photo: saved } = answerTo(store.getState(), waiting);
    if (await accepts(waiting, photo)) return;
    // The driver may have begun another check meanwhile, or taken another photo.
    const state = store.getState();
    if (openForm(state) === form && answerTo(state, waiting).photo === saved)
      saveAnswer(waiting, { photo: undefined });
  });
  const { ToastComponent, uploadImageModel, onCamerPress, isImageUploading } = useImageUpload(take);

  const choosePhoto = useStableCallback((question: CheckQuestion) => {
    // The photo that is still being made would become this question's.
    if (isImageUploading) return;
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
