import type { Id } from './common';

/** A document assigned to a user. */
export type TbtDocumentAssignment = {
  id: number;
  document_id: Id;
  user_id: Id;
  document?: { name?: string };
  user?: { full_name?: string };
  created_at?: string;
  signed_at?: string | null;
};

/** A document with the users it is assigned to. The first of them is the one that was asked for. */
export type TbtDocumentDetail = {
  id: number;
  document_id: Id;
  document_file?: string;
  document_file_url?: string;
  document_users?: {
    is_assign?: number;
    read_status?: number;
    updated_at?: string;
    name?: string;
    signature?: string;
  }[];
};
