import { screens, target, type Target } from '@/navigation';
import type { Id } from '@/records/common';
import type { InductionPack } from '@/records/induction';

/** What is special about some kinds of pack. All others are documents to read. */
export const packKinds = {
  employeeDetails: '3',
  healthQuestionnaire: '4',
  authority: '5',
  workforce: '10',
};

const { employeeDetails, healthQuestionnaire, authority, workforce } = packKinds;
const forms = [employeeDetails, healthQuestionnaire];
const agreements = [authority, workforce];
const mandatory = ['7', '19', ...agreements, ...forms];

export const isForm = (kind: Id) => forms.includes(String(kind));
/** Its text is the app's own. */
export const isAgreement = (kind: Id) => agreements.includes(String(kind));
/** No vehicle may be checked before it is signed. */
export const isMandatory = ({ sort_id }: InductionPack) => mandatory.includes(sort_id);

/** Where a driver reads, fills in or signs a pack. One without a document leads nowhere. */
export function wayTo({ id, sort_id, is_signed, document_file }: InductionPack): Target | undefined {
  const form = { id, induction_pack_id: sort_id };
  if (isForm(sort_id) && is_signed) return target(screens.inductionHtmlFormViewer, { ...form, is_signed });
  if (document_file || isAgreement(sort_id)) return target(screens.inductinFormViewer, { id });
  return isForm(sort_id) ? target(screens.inductionFormInput, form) : undefined;
}
