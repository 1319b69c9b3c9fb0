import type { CheckQuestion } from '@/records/checks';

/** The back end writes its switches as numbers, now and then as texts. */
const isOne = (flag: unknown) => Number(flag) === 1;

/** Has no answer buttons: a photo is the answer. */
export const isPhotoOnly = ({ image }: CheckQuestion) => isOne(image);

const typesOfPhoto = ['front', 'back', 'other'];

/** Its photo comes from the camera alone, and is looked at online before it counts. */
export const isTypedPhoto = (question: CheckQuestion) =>
  isPhotoOnly(question) && typesOfPhoto.includes(question.image_type ?? '');

/** Takes a text after "Okay" too, for measured values. */
export const takesReadings = ({ show_tyre_measurements }: CheckQuestion) => isOne(show_tyre_measurements);

export const mayNotApply = (question: CheckQuestion) =>
  question.show_na_btn === 'Y' && !isPhotoOnly(question);

export const hasInstructions = ({ has_instructions }: CheckQuestion) => isOne(has_instructions);

/** Whether an answer calls for another form after this one. */
export const callsForLinkedForm = ({ linked_form_type }: CheckQuestion, isOk: boolean) =>
  Number(linked_form_type) === (isOk ? 1 : 2);

/** Its answers are called "Yes" and "No" where one question is shown at a time. */
export const asksYesOrNo = ({ answer_type }: CheckQuestion) => Number(answer_type) === 2;
