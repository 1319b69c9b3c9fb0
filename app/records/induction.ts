import type { Flag, Id } from './common';

/** What a company hands to a new driver to fill in or sign: a form, an agreement or a document. */
export type InductionPack = {
  id: Id;
  title?: string;
  /** The kind of the pack, as a text. */
  sort_id: string;
  is_signed?: Flag;
  /** File name of the pack's PDF; forms and agreements have none. */
  document_file?: string | null;
  document_file_url?: string | null;
  /** Who has authorised the pack; "N/A" when nobody has. */
  authorized?: string;
  /** Address of the signature's picture. Lists don't give it. */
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
  /** The pack's place in the list. */
  sort_id?: Id | null;
};

export type MandatoryPack = { title?: string; pdf_url?: string | null };

/** A signed pack by itself. `is_tm`: its company has a transport manager. */
export type SignedPackDetail = { title?: string; pdf_url?: string | null; is_tm?: Flag };
