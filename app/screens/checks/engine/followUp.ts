import type { CheckForm, CheckQuestion } from '@/records/checks';
import { sameId, type Id } from '@/records/common';

type Chain = {
  /** The forms of the vehicle. */
  reportFormsData: CheckForm[];
  /** Those already done in this check. */
  linkedFormIds: Id[];
};

/**
 * The form that an answer of the submitted one called for; "missing" where there is nothing to ask in it.
 * None when the check is over, also when the form was already done in it: forms may link to one another in a circle.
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
