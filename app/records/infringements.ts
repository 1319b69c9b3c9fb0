import type { Flag, Id } from './common';

/** Values of `tm_status`. With any other value the chat can only be read. */
export const InfringementTmStatus = {
  /** Driver and manager may write in the chat. */
  Open: 0,
  /** No chat and no further letters. */
  Closed: 8,
} as const;

/** What became of the invitation to a hearing; without an invitation there is no status. */
export const NotificationLetterStatus = { Issued: 0, Accepted: 1, Rejected: 2 } as const;

/** One offence on an infringement letter. */
export type DriverInfringement = {
  id: number;
  /** May have line breaks and runs of blanks. */
  infringement: string;
  infringement_date: string;
  /** 0: not decided yet; 1: accepted; anything else: rejected. */
  accepted: number;
};

/** "manual" letters were written by hand: their offences stand in the document alone. */
export type PushedType = 'tacho' | 'manual';

/** The invitation of a driver to a hearing. */
export type NotificationLetterRecord = {
  id: number;
  status?: number | null;
  document_url?: string | null;
  /** Id of the case. */
  tacho_report_download_id?: number;
};

/** A case: what a driver's tachograph shows against the rules, and what came of it. */
export type InfringementRecord = {
  id: number;
  driver_name?: string;
  company?: string;
  stage?: string | number | null;
  /** 1 once the driver has acknowledged the letter. */
  signed?: number;
  created_at?: string;
  /** When the tachograph was read out. */
  download_date?: string;
  tm_status?: number;
  unread_count?: number;
  notification_status?: number | null;
  notification_letter?: NotificationLetterRecord | null;
  /** The manager may invite to a hearing. */
  notification_letter_show?: Flag;
  /** The driver may still reject the invitation. */
  notification_letter_reject?: Flag;
  decision_letter?: { document_url?: string | null } | null;
  /** The infringement letter. */
  document_url?: string | null;
  pushed_type?: PushedType;
  /** Lists don't give the offences. */
  driver_infringements?: DriverInfringement[] | null;
};

/** A driver who has cases. */
export type InfringementDriver = { driver_user_id: Id; driver_name: string };

export type SignatoryChoice = { id: Id; name?: string; last_name?: string };
export type IssuedLetter = { document_url?: string; comment?: string; issue_date?: string };

/** What a manager's letter is to show. `msg_key` decides which of the other fields are there. */
export type LetterIssueResponse = {
  /** "0": issued already. "1": to be written. "2": the company has no transport manager. "3": the driver hasn't answered. */
  msg_key?: string | number;
  data?: IssuedLetter | SignatoryChoice[] | null;
  client?: {
    company_name?: string;
    address?: string;
    user?: { full_name?: string; email?: string; profile_picture?: string };
  };
  /** Who signs the letter. */
  signatory?: { user?: { full_name?: string }; digital_signature_image_url?: string };
  driver?: { full_name?: string };
  start_date?: string;
  endDate?: string;
  infringements?: DriverInfringement[] | null;
  /** The invitation that the driver turned down. */
  rejected_letter?: { reason?: string; notification_date?: string } | null;
};
