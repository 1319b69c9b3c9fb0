import type { Flag, Id } from './common';

/** A form, agreement or document that a company hands to its drivers, as one of them has it. */
export type InductionPack = {
  id: Id;
  title?: string;
  /** Its kind, as a text. */
  sort_id: string;
  is_signed?: Flag;
  /** Name of its PDF; none for forms and agreements. */
  document_file?: string | null;
  document_file_url?: string | null;
  /** "N/A": by nobody. */
  authorized?: string;
  /** Address of the picture; known when the pack is asked for by itself. */
  driver_signature?: string | null;
};

/** What was filled into a form, by field. */
export type InductionValues = Record<string, string | string[] | null | undefined>;

/** A pack that a driver has signed, in the list of the managers. */
export type SignedInduction = {
  id?: Id;
  /** Pack and driver are absent once they are deleted. */
  induction_pack?: { id: Id; title?: string; is_signed?: Flag } | null;
  user?: { id: Id; full_name?: string } | null;
  created_at?: string;
  pdf_url?: string | null;
  /** Its place in the list. */
  sort_id?: Id | null;
};

export type MandatoryPack = { title?: string; pdf_url?: string | null };

/** A signed pack by itself. `is_tm`: its company has a transport manager. */
export type SignedPackDetail = { title?: string; pdf_url?: string | null; is_tm?: Flag };
