import { screens, target, type Target } from '@/navigation';
import type { Id } from '@/records/common';
import type { InductionPack } from '@/records/induction';

/** How some kinds of packs differ. All others are documents to read. */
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
/** Agreements, whose text is part of the app. */
export const isAgreement = (kind: Id) => agreements.includes(String(kind));
/** Packs that must be signed before a vehicle can be checked. */
export const isMandatory = ({ sort_id }: InductionPack) => mandatory.includes(sort_id);

/** The screen in which a driver reads, fills in or signs a pack. None for a pack without a document. */
export function wayTo({ id, sort_id, is_signed, document_file }: InductionPack): Target | undefined {
  const form = { id, induction_pack_id: sort_id };
  if (isForm(sort_id) && is_signed) return target(screens.inductionHtmlFormViewer, { ...form, is_signed });
  if (document_file || isAgreement(sort_id)) return target(screens.inductinFormViewer, { id });
  return isForm(sort_id) ? target(screens.inductionFormInput, form) : undefined;
}
