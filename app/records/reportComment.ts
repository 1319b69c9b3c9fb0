import type { Id } from './common';

/** A message of the chat about an infringement or an accident report. */
export type ReportComment = {
  /** While the message is being sent: the time in milliseconds. */
  id: number;
  /** May be empty beside a picture. */
  comment: string;
  /** ISO 8601. */
  created_at?: string | null;
  /** Absent once the sender’s account is gone. */
  user?: { id: Id; full_name?: string } | null;
  images?: { image_url: string }[];
  /** Only in messages that come over the socket: tells whether the user has written it. */
  user_id?: Id;
};
