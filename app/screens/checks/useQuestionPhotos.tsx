import { useEffect, useEffectEvent, useState } from 'react';

import { useImageUpload } from '@/components/dialogs/useImageUpload';
import { useStableCallback } from '@/hooks/useStableCallback';
import { takeLostPhoto, type LaunchImageResponse } from '@/platform/camera';
import type { CheckQuestion } from '@/records/checks';
import { setPhotographedId } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { getNoteKind } from './answers';
import { isTypedPhoto } from './questions';
import { answerTo, openForm, questionsOf, saveAnswer } from './openForm';
import { useTypedPhotoCheck } from './useTypedPhotoCheck';

/**
 * Takes the photos of a check, one at a time. A photo belongs to its answer at once, and is removed again if the photo
 * check refuses it. `onTaken` is called just before the photo shows.
 */
export function useQuestionPhotos(onTaken?: (question: CheckQuestion) => void) {
  const [waiting, setWaiting] = useState<CheckQuestion>();
  const { accepts, isChecking } = useTypedPhotoCheck();

  async function take(question: CheckQuestion, photo: LaunchImageResponse) {
    const form = openForm(store.getState());
    // While the photo was made smaller, the driver may have changed the answer to "Okay".
    if (getNoteKind(question, answerTo(store.getState(), question)) !== 'defect') return;
    onTaken?.(question);
    saveAnswer(question, { photo: photo.base64 });
    const { photo: saved } = answerTo(store.getState(), question);
    if (await accepts(question, photo)) return;
    // By now there may be another photo, or another check.
    const state = store.getState();
    if (openForm(state) === form && answerTo(state, question).photo === saved)
      saveAnswer(question, { photo: undefined });
  }
  const { ToastComponent, uploadImageModel, onCamerPress, isImageUploading } = useImageUpload(
    useStableCallback(photo => void (waiting && take(waiting, photo))),
  );
  const photographed = isImageUploading ? waiting : undefined;

  const takeFromLastStart = useEffectEvent(async () => {
    const state = store.getState();
    const question = questionsOf(state).find(({ id }) => id === state.vehicleChecks.photographedId);
    const photo = question && (await takeLostPhoto());
    if (photo) await take(question, photo);
  });
  useEffect(() => void takeFromLastStart(), []);
  useEffect(() => void store.dispatch(setPhotographedId(photographed?.id)), [photographed]);

  const choosePhoto = useStableCallback((question: CheckQuestion) => {
    // Otherwise the photo that is still being taken would end up at this question.
    if (isImageUploading) return;
    setWaiting(question);
    if (isTypedPhoto(question)) void onCamerPress();
    else uploadImageModel();
  });

  return {
    chooser: ToastComponent,
    choosePhoto,
    /** The question whose photo is being taken. */
    photographed,
    isChecking,
    isBusy: isChecking || isImageUploading,
  };
}
