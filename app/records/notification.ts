import type { UserRole } from '@/constants/userRoles';

import type { Id } from './common';

/** A notification that the back end keeps for the user. `type` and `type_id` name the record it is about. */
export type SystemNotification = {
  id: number;
  text?: string | null;
  type: string;
  type_id?: Id;
  /** User id of the sender. */
  created_by?: number;
  notification_date?: string;
  /** 1: read. */
  read_status?: number;
  ticket_no?: Id;
  user?: { profile_picture?: string; full_name?: string; user_role?: UserRole };
};

/** A group of notifications that can be switched on one by one; `checked` is "checked" where one is on. */
export type NotificationCategory = {
  id: number;
  name?: string;
  categories?: { id: number; name?: string; checked?: string; notification_category_id?: number }[] | null;
};
