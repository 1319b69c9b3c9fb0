import { useState } from 'react';

import { useImageUpload } from '@/components/dialogs/useImageUpload';
import { toJpegDataUrl } from '@/utils/jpegDataUrls';

import type { RowAnswer } from './CheckListSingleItem';

export type AnswerMap = Partial<Record<number, RowAnswer>>;

/** The table's answers by question, and the photos for them. */
export function useAnswerMap() {
  const [answers, setAnswers] = useState<AnswerMap>({});
  const [pictured, setPictured] = useState<number>();

  const change = (id: number, part: RowAnswer) =>
    setAnswers(held => ({ ...held, [id]: { ...held[id], ...part } }));

  const { ToastComponent, uploadImageModel, isImageUploading } = useImageUpload(({ base64 }) => {
    if (pictured !== undefined && base64) change(pictured, { picture: toJpegDataUrl(base64) });
  });

  return {
    answers,
    change,
    choosePicture(id: number) {
      setPictured(id);
      uploadImageModel();
    },
    isTakingPhoto: isImageUploading,
    chooser: ToastComponent,
  };
}
