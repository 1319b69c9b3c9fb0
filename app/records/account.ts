import { appConstants } from '@/constants/appConstants';
import { UserRole } from '@/constants/userRoles';

import type { Flag, Id } from './common';
import type { InfringementRecord } from './infringements';
import type { VehicleRecord } from './vehicle';

/** An operator company with the features that it has switched on. */
export type ClientCompany = {
  id: number;
  company_name?: string;
  company_code?: string;
  address?: string;
  /** The company's own account; its picture is the logo. */
  user?: { profile_picture?: string; email?: string };
  is_induction_pack?: number;
  is_tacho?: Flag;
  is_tm?: number;
  gps_data?: number;
  gap_analysis_report?: Flag;
  driver_tracking?: Flag;
  ai?: Flag;
  vehicle_monitoring?: number;
};

export type SignatoryProfile = {
  id: number;
  client_id?: number;
  company_name?: string;
  digital_signature_image_url?: string;
  transport_manager?: number;
  view_invoice?: number;
  skip_event_interval?: Flag;
  client?: ClientCompany;
};

export type DriverProfile = {
  id: number;
  digital_signature_image_url?: string;
  driver_card_number?: string;
  driver_license_number?: string;
  dqc_number?: string;
  national_insurance_number?: string;
  driving_license_expiry?: string;
  tacho_expiry?: string;
  dqc_expiry?: string;
  driving_license_image_url?: string;
  tacho_card_image_url?: string;
  cpc_card_image_url?: string;
  client?: ClientCompany;
};

export type AccountUser = {
  id: number;
  role?: UserRole;
  user_role?: UserRole;
  name?: string;
  last_name?: string;
  full_name?: string;
  username?: string;
  email?: string;
  profile_picture?: string;
  selfie?: string;
  /** Set while terms and conditions wait to be accepted. */
  term_condition?: Flag;
  term_condition_id?: { id: number; document_file_url?: string } | null;
  /** 0: the assistant's terms are not yet accepted. */
  ai_policy?: number;
  is_all_indction_pack_signed?: number;
  notification_letter?: { id: number; document_url?: string } | null;
  notification_letter_reject?: Flag;
  /** An infringement letter that waits for the signature; there may be more. */
  infringements_letter?: Pick<
    InfringementRecord,
    'id' | 'document_url' | 'pushed_type' | 'driver_infringements'
  > | null;
  vehicles?: VehicleRecord[];
  company?: { id: Id } | null;
  all_unread_notification?: number;
  signatory?: SignatoryProfile;
  driver?: DriverProfile;
  user_client?: ClientCompany;
};

/** A signed-in account: the body of the login answer, kept whole. */
export type AccountSession = {
  access_token: string;
  user: AccountUser;
  invoice_status?: string;
  invoice_message?: string;
  all_unread_notification?: number;
};

/** The operator company of a user, wherever the record of the role keeps it. */
export function companyOf(user: AccountUser | undefined): ClientCompany | undefined {
  return user?.signatory?.client ?? user?.driver?.client ?? user?.user_client;
}

/** Managers and drivers must have an e-signature; nobody else has one. */
export const isSigner = (user: AccountUser | undefined): boolean =>
  user?.role === UserRole.Signatory || user?.role === UserRole.Driver;

export function signatureOf(user: AccountUser | undefined): string | undefined {
  if (user?.role === UserRole.Signatory) return user.signatory?.digital_signature_image_url;
  if (user?.role === UserRole.Driver) return user.driver?.digital_signature_image_url;
  return undefined;
}

const withoutTerms = [UserRole.Installer, UserRole.Client];

/** Whether the user has to accept new terms before they see their home. */
export function hasPendingTerms(user: AccountUser | undefined): boolean {
  if (!user?.term_condition || !user.term_condition_id) return false;
  return !withoutTerms.includes(user.role as UserRole) && !appConstants.serverUrl.includes('testing.');
}
