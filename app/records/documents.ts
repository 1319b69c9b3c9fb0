import type { Id } from './common';

/** A date as the back end writes it here: "2025-03-05", "05/03/2025", "05-Mar-2025" or a moment. It also sends null. */
type Day = string | null;
type Path = string | null;

/** When the first document of each type was made, and until when it holds. */
export type InitialDates<Type extends string> = Partial<
  Record<`${Type}_initial_${'last' | 'next'}_date`, Day>
>;

type SheetFile = { id?: Id; path?: Path } | null;

/** The first documents of a vehicle, with the dates that are due now. */
export type VehicleInitialDocuments = InitialDates<
  | 'pmi'
  | 'mot'
  | 'service'
  | 'break_test'
  | 'tax'
  | 'anti_freeze'
  | 'insurance'
  | 'dvs'
  | 'tacho_2_year'
  | 'mixer'
> & {
  next_inspection?: Day;
  next_mot?: Day;
  next_service?: Day;
  next_break_test?: Day;
  next_tax?: Day;
  next_anti_freeze_check?: Day;
  insurance_next_date?: Day;
  dvs_next_date?: Day;
  next_tacho_two_year_check?: Day;
  mixture_inspection_expiry?: Day;

  vehicle_p_m_i_doc?: { path: string }[] | null;
  vehicle_initial_pmi_sheet?: SheetFile;
  next_inspection_path?: Path;
  next_mot_path?: Path;
  next_service_path?: Path;
  next_break_path?: Path;
  next_tax_path?: Path;
  next_anti_freeze_check_path?: Path;
  next_insurance_path?: Path;
  next_dvs_path?: Path;
  next_tacho_2_year_check_path?: Path;
  mixture_inspection_expiry_path?: Path;
};

/** The first documents of a trailer, with the dates that are due now. */
export type TrailerInitialDocuments = InitialDates<'pmi' | 'mot' | 'service' | 'break_test'> & {
  next_pmi?: Day;
  next_mot?: Day;
  next_service?: Day;
  next_break_test?: Day;

  trailer_p_m_i_sheet?: SheetFile;
  next_inspection_path?: Path;
  next_mot_path?: Path;
  next_service_path?: Path;
  next_break_path?: Path;
};

/** The first documents of a driver. What is named `tacho` is about the driver card, `cpc` about the qualification card. */
export type DriverInitialDocuments = {
  id?: Id;
  dqc_expiry_mobile?: Day;
  initial_dqc_expiry?: Day;
  cpc_cycle_end_mobile?: Day;
  initial_cpc_cycle_end?: Day;
  initial_cpc_card_image_url?: Path;
  mpqc_expiry_mobile?: Day;
  initial_mpqc_expiry?: Day;
  initial_mpqc_card_image_url?: Path;
  hiab_expiry_mobile?: Day;
  initial_hiab_expiry?: Day;
  initial_high_up_card_image_url?: Path;
  driving_license_expiry?: Day;
  initial_driving_license_expiry?: Day;
  initial_driving_license_image_url?: Path;
  /** The right to work has no end date. */
  no_limit?: boolean | number | string | null;
  immigrant_expiry_date_mobile?: Day;
  initial_immigrant_expiry_date?: Day;
  initial_immigrant_issue_date?: Day;
  initial_immigrant_document_url?: Path;
  license_check_next_due?: Day;
  initial_license_check_next_due?: Day;
  initial_license_check_due?: Day;
  initial_license_check_document_url?: Path;
  tacho_expiry?: Day;
  initial_tacho_expiry?: Day;
  initial_tacho_card_image_url?: Path;
};

/** A later document that renewed the first one. */
export type FollowUpDocument = {
  id: Id;
  /** The document's type, in the words of its document centre. */
  service?: string;
  /** When the document was made, whatever its type. Drivers have it in `last_mot`. */
  actual_mot?: Day;
  last_mot?: Day;
  /** Until when the document holds, whatever its type. */
  next_mot?: Day;
  /** The newest row of its type. */
  latest?: boolean | number | null;
  path?: string[] | null;
  sheet_path?: Path;
  pmi_sheet_id?: Id | null;
  /** The end of the training cycle: qualification cards have this date as well as their own. */
  document_cpc?: { last_expiry?: Day; next_expiry?: Day } | null;
};

/** What a document centre is answered with: the first documents, and one page of the later ones. */
export type DocumentCentreListing<Initial> = {
  status?: number | string;
  /** An empty list when there are no first documents. */
  initial_data?: Initial | [] | null;
  data?: FollowUpDocument[] | null;
  pagination?: { current_page?: number; last_page?: number } | null;
};

/** Drivers get the page of later documents within `data`. */
export type DriverDocumentListing = Pick<
  DocumentCentreListing<DriverInitialDocuments>,
  'status' | 'initial_data'
> & {
  data?: { documents?: FollowUpDocument[] | null; current_page?: number; last_page?: number } | null;
};

/** A defect of a stored inspection sheet. */
export type Rectification = {
  /** "immediate" or "not_immediate". */
  type?: string;
  details_of_fault?: string | null;
  im_no?: Id | null;
  action_taken?: string | null;
  rectified_by?: string | null;
  status?: string | null;
};

/** An inspection sheet as it is stored. Its answers have the same names as in the check form. */
export type StoredPmiSheet = {
  status?: string | null;
  /** Id of the vehicle or trailer. */
  vehcile_id?: Id | null;
  date_of_pmi?: Day;
  checked_by_date?: Day;
  checked_by_date_2?: Day;
  created_at?: Day;
  updated_at?: Day;
  /** The first answer about the brake test. */
  q20?: string | null;
  vehicle?: { id?: Id; vehicle_number?: string } | null;
  trailer?: { id?: Id; registration_number?: string } | null;
  rectifications?: Rectification[] | null;
  [answer: string]: unknown;
};

/** A row in the check form's tables of defects. */
export type PmiDefectRow = Record<'dfnr' | 'imNo' | 'status' | 'actrf' | 'rb', string>;

/** What the check form opens with: a stored sheet, or what was entered before a new one. Days are "05/03/2025". */
export type PmiSheet = {
  Vehicles?: Id;
  vehicleNumber?: string;
  pmi_status?: string;
  last_mot?: string;
  expectedInspection?: string;
  expected_mot_value?: string;
  dvs_due_date?: string;
  defects?: { immediate?: PmiDefectRow[]; lessUrgent?: PmiDefectRow[] };
  /** Only in a stored sheet. */
  vehicle?: StoredPmiSheet['vehicle'];
  trailer?: StoredPmiSheet['trailer'];
  [answer: string]: unknown;
};

/** A category of a driving licence, as its three lists give it. */
export type HeldLicenceCategory = {
  driving_license_category_id: Id;
  category?: { name?: string } | null;
  expiry_date?: Day;
};
export type LicenceCategory = {
  id?: Id;
  category?: { name?: string } | null;
  issue_date?: Day;
  expiry_date?: Day;
};
export type LicenceRenewal = {
  id?: Id;
  license_category?: { name?: string } | null;
  last_expiry?: Day;
  next_expiry?: Day;
};
