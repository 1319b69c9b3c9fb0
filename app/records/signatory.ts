import type { Id } from './common';

/** A manager of a customer company. */
export type SignatoryRecord = {
  id: Id;
  client_id?: number;
  company_name?: string;
  address?: string | null;
  description?: string | null;
  position?: string | null;
  /** 1 or "1": drives as well. */
  is_driver?: number | string;
  user?: { name?: string; last_name?: string; email?: string; status?: string };
};

/** A manager's login account with its profile, as the list gives it. */
export type SignatoryUser = {
  id?: number;
  full_name?: string;
  email?: string;
  status?: string;
  signatory?: SignatoryRecord | null;
};

export type ClientOption = { id: number; company_name: string };

export type DriverOption = { id: number; user_id?: number; full_name?: string; driver_card_number?: string };

export type SignatoryOption = { id: number; full_name?: string };
