import type { CheckForm, CheckQuestion } from '@/records/checks';
import { sameId, type Id } from '@/records/common';

/** The back end writes its switches as numbers, now and then as texts. */
const isOne = (flag: unknown) => Number(flag) === 1;

/** Whether a question has no answer buttons: a photo is the answer. */
export const isPhotoOnly = ({ image }: CheckQuestion) => isOne(image);

const typesOfPhoto = ['front', 'back', 'other'];

/** Whether the question's photo must come from the camera, and is checked online before it counts. */
export const isTypedPhoto = (question: CheckQuestion) =>
  isPhotoOnly(question) && typesOfPhoto.includes(question.image_type ?? '');

/** Whether the question takes a text after "Okay" too, for measured values. */
export const takesReadings = ({ show_tyre_measurements }: CheckQuestion) => isOne(show_tyre_measurements);

export const mayNotApply = (question: CheckQuestion) =>
  question.show_na_btn === 'Y' && !isPhotoOnly(question);

export const hasInstructions = ({ has_instructions }: CheckQuestion) => isOne(has_instructions);

/** Whether an answer calls for another form after this one. */
export const callsForLinkedForm = ({ linked_form_type }: CheckQuestion, isOk: boolean) =>
  Number(linked_form_type) === (isOk ? 1 : 2);

/** Whether the answers are called "Yes" and "No" where one question is shown at a time. */
export const asksYesOrNo = ({ answer_type }: CheckQuestion) => Number(answer_type) === 2;

/** The questions of a form that are asked for a vehicle, in the order of the form. */
export const filterQuestionsByVehicleId = (
  { questions }: Pick<CheckForm, 'questions'>,
  vehicleId: Id,
): CheckQuestion[] =>
  (questions ?? []).filter(
    ({ additional, vehicles }) =>
      additional === 0 || (additional === 1 && vehicles?.some(id => sameId(id, vehicleId))),
  );

type Chain = {
  /** The forms of the vehicle. */
  reportFormsData: CheckForm[];
  /** The forms already done in this check. */
  linkedFormIds: Id[];
};

/**
 * The form that an answer of the submitted form called for; "missing" if nothing is asked in it. None when the check is
 * over, or when that form was already done in it: forms may link to one another in a circle.
 */
export function followUp(
  linkedFormId: Id | null | undefined,
  { reportFormsData, linkedFormIds }: Chain,
): CheckForm | 'missing' | undefined {
  if (!linkedFormId || linkedFormIds.some(id => sameId(id, linkedFormId))) return undefined;
  const form = reportFormsData.find(({ id }) => sameId(id, linkedFormId));
  return form?.questions?.length ? form : 'missing';
}

/** Whether the driver is told beforehand that an answer to this question leads to another form. */
export const announcesLinkedForm = ({ linked_form_type, linked_form }: CheckQuestion, chain: Chain) =>
  Boolean(linked_form_type && linked_form) &&
  !chain.linkedFormIds.some(id => sameId(id, linked_form)) &&
  chain.reportFormsData.some(({ id }) => sameId(id, linked_form));
