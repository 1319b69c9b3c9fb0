import type { ClientCompany } from './account';
import type { Id } from './common';

/** Dates of a driver's documents; the `initial_` ones belong to the first document of each kind. */
export type DriverDocumentFields = {
  /** Driver qualification card. */
  dqc_expiry?: string;
  cpc_cycle_end?: string;
  driving_license_expiry?: string;
  /** Right to work. */
  immigrant_issue_date?: string;
  immigrant_expiry_date?: string;
  initial_immigrant_issue_date?: string;
  initial_immigrant_expiry_date?: string;
  /** The right to work has no end date. */
  no_limit?: boolean | number | string | null;
  /** Driver card. */
  tacho_expiry?: string;
  initial_tacho_expiry?: string;
  hiab_expiry?: string;
  hiab_expiry_mobile?: string;
  initial_hiab_expiry?: string;
  mpqc_expiry?: string;
  mpqc_expiry_mobile?: string;
  initial_mpqc_expiry?: string;
  license_check_next_due?: string;
  initial_license_check_next_due?: string;
  /** Months, not weeks, between two checks of the licence. */
  license_frequency_week?: number;
};

export type DriverRecord = DriverDocumentFields & {
  /** Id of the driver's record; the account has `user_id`. */
  id: number;
  user_id?: number;
  full_name?: string;
  user?: {
    full_name?: string;
    name?: string;
    last_name?: string;
    email?: string;
    username?: string;
    status?: string;
    company?: string;
    profile_picture?: string;
  };
  client_id?: number;
  client?: Partial<ClientCompany> & { description?: string };
  dob?: string;
  editable?: boolean;
  national_insurance_number?: string;
  driver_license_number?: string;
};

/** A vehicle that can be assigned to a driver; `checked` is "1" when it is. */
export type AssignedVehicle = {
  id: Id;
  vehicle_number: string;
  year_of_registration?: string;
  manufacturer?: string;
  model?: string;
  checked: string;
};
