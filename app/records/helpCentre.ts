import type { UserRole } from '@/constants/userRoles';

import type { Flag, Id } from './common';

export enum TicketStatus {
  Pending = 0,
  OnGoing = 1,
  Resolved = 2,
  Cancelled = 3,
}

export type SupportTicket = {
  id: number;
  /** The number of the ticket that users see. */
  ref_no: string;
  status: TicketStatus;
  complaints_type?: { title?: string } | null;
  /** What the requester wrote. */
  issue?: string | null;
  user_email?: string;
  user?: { full_name?: string; profile_picture?: string | null } | null;
  client?: { user?: { profile_picture?: string | null } | null } | null;
  /** "png" is a picture; anything else may be a video or a document. */
  attachments?: { type: string; ticket_media: string }[] | null;
  created_at: string;
  /** When a closed ticket was closed. */
  updated_at: string;
};

export type TicketCounts = Partial<
  Record<'total_new' | 'total_ongoing' | 'total_resolved' | 'total_cancelled' | 'total_all', number>
> & {
  /** The user's unread messages of the live chat. */
  unread_count?: number;
};

export type TicketComment = {
  id: Id;
  ticket_id?: Id;
  comment?: string | null;
  commentmedia?: { id: Id; type: string; ticket_image: string }[] | null;
  /** None once the author's account is deleted. */
  user?: { id: Id; full_name?: string; profile_picture?: string | null } | null;
  created_at: string;
};

export type LiveChatMedia = {
  id?: Id;
  media_name?: string | null;
  /** MIME type. */
  media_type?: string;
  file_url: string;
  created_at?: string;
  updated_at?: string;
};

export type LiveChatMessage = {
  id: Id;
  /** May be empty beside a file. */
  message?: string | null;
  sender_id: Id;
  user?: { full_name?: string; profile_picture?: string | null; role?: UserRole } | null;
  /** 2: the other side has read it. */
  status?: number;
  is_edit?: Flag;
  /** "application/pdf" or "audio"; for anything else the file's name tells the kind. */
  type?: string | null;
  created_at: string;
  updated_at?: string;
  media?: LiveChatMedia | null;
  /** On a reply: the file of the message that is answered. */
  old_media?: LiveChatMedia | null;
  reply_to?: { id?: Id; full_name?: string; profile_picture?: string | null; user_role?: UserRole } | null;
  reply_message?: string | null;
  reply_message_id?: Id | null;
  /** Only in messages that come over the socket. */
  live_chat?: { user?: { unread_message?: number } | null } | null;
  /** Set on the device alone: whether the message was sent. What the back end lists, was. */
  apiSuccess?: ChatAPIResponseState;
};

export enum ChatAPIResponseState {
  Pending = 'Pending',
  Success = 'Success',
  Failed = 'Failed',
}

/** `LiveChatMessage.status` once the other side has read a message. */
export const readByOthers = 2;
