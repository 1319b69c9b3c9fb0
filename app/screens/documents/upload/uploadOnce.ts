import type { FollowUpDocument, PmiSheet } from '@/records/documents';
import { answerOf, isFound, type OnProgress } from '@/services/api';
import type { FormParts } from '@/utils/formParts';

import { formDay } from '../days';
import type { DocumentType } from '../owners/documentType';
import type { FleetOwner } from '../owners/owner';

type Sent = {
  type: Pick<DocumentType, 'services'>;
  /** The values of the upload, which those of an inspection sheet include. */
  form: PmiSheet;
  parts: FormParts;
  onProgress: OnProgress;
};

/**
 * Uploads a new document. If that fails, it may still have arrived, and only its answer was lost: then it is among the
 * newest ones. Sent again, it would be there twice.
 */
export async function uploadOnce(owner: FleetOwner, { type, form, parts, onProgress }: Sent): Promise<void> {
  const { Vehicles: id, last_mot: made } = form;
  const due = form.dvs_due_date || form.expected_mot_value || form.expectedInspection;
  const isIt = ({ service = '', actual_mot, next_mot }: FollowUpDocument) =>
    type.services.includes(service) &&
    formDay(actual_mot) === made &&
    // An inspection of the same day that was rejected isn't due on the same day.
    (!due || formDay(next_mot) === due);
  const isListed = async () => {
    // The upload of a rejected inspection has no date by which it could be found.
    if (!id || !made) return false;
    return ((await owner.load(id, undefined, 1)).rows ?? []).some(isIt);
  };
  try {
    await owner.upload(parts, onProgress);
  } catch (failure) {
    // What was refused isn't there, though another paper of that day may be listed.
    const { status = 500 } = answerOf(failure) ?? {};
    if (status < 500 || !(await isFound(isListed()))) throw failure;
  }
}
