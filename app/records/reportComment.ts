import type { Id } from './common';

/** A message of the chat that hangs off an infringement or an accident report. */
export type ReportComment = {
  /** Of a copy made while it is sent: the time in milliseconds. */
  id: number;
  /** May be empty beside a picture. */
  comment: string;
  /** ISO 8601. */
  created_at?: string | null;
  /** Absent once the sender’s account is gone. */
  user?: { id: Id; full_name?: string } | null;
  images?: { image_url: string }[];
  /** Comes over the socket only: there it tells the user's own messages. */
  user_id?: Id;
};
