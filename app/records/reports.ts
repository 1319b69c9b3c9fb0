import type { YesNo } from './checks';
import type { Flag, Id } from './common';
import type { VehicleRecord } from './vehicle';
import type { WheelPlan } from './wheels';

type Company = {
  company_name?: string;
  address?: string;
  user?: { email?: string; profile_picture?: string };
};
type Driver = { full_name?: string; driver?: { client?: Company } };

/** A row of a driver's own report lists. */
export type DriverReportRow = {
  id: number;
  title?: string;
  pdf_name?: string;
  user?: { full_name?: string };
  form_name?: string;
  created_at?: string;
  pdf_url?: string;
};

/** A row of a signatory's report lists. */
export type SignatoryReportRow = {
  id: number;
  pdf_name?: string;
  title?: string;
  form_name?: string;
  timer?: string;
  driver_name?: string;
  created_at?: string;
};

type SigningSignatory = { digital_signature_image?: string; digital_signature_image_url?: string };

/** The header of a report under review. It is closed once `closed_by` carries a signature. */
export type DefectReport = {
  id?: number;
  vehicle?: Partial<VehicleRecord>;
  created_at?: string;
  updated_at?: string;
  driver?: { user?: { full_name?: string }; digital_signature_image_url?: string };
  form?: { name?: string };
  trailer_no?: string | null;
  odometer_reading?: number | string;
  fuel_level?: number | string | null;
  adblue_level?: number | string | null;
  timer?: string;
  client?: Company;
  closed_by?: { signatory?: SigningSignatory } | null;
};

/** A line of a report under review. Check reports and instant reports name some fields differently. */
export type DefectReportDetail = {
  id: number;
  report_id?: number;
  action?: YesNo;
  question?: string | { question_text?: string; complete_question_text?: string };
  /** The driver's note: `description` in a check report, `answer` in an instant one. */
  description?: string | null;
  answer?: string | null;
  /** The driver's photo: `defect_picture` in a check report, `defect_question_picture` in an instant one. */
  defect_picture?: string | null;
  defect_question_picture?: string | null;
  status?: string;
  comments?: string | null;
  commented_by?: { name?: string; signatory?: SigningSignatory } | null;
  defect_closed_picture_path?: string | null;
};

/** The lines of one report. */
export type ReportDetails = { id: Id; details: DefectReportDetail[] };

/** A submitted report as its driver reads it again. Check reports and instant reports name two fields differently. */
export type DriverDefectReport = {
  client_profile_picture?: string | null;
  client_address?: string;
  client_email?: string;
  driver_full_name?: string;
  driver_digital_signature_image?: string | null;
  vehicle?: { vehicle_number?: string };
  trailer_no?: string | null;
  created_at?: string;
  form_name?: string;
  odometer_reading?: number | string;
  questions?: {
    id: number;
    question?: string;
    action?: YesNo;
    /** The driver's note: `description` in a check report, `answer` in an instant one. */
    description?: string | null;
    answer?: string | null;
    /** The driver's photo: `defect_picture` in a check report, `defect_question_picture` in an instant one. */
    defect_picture?: string | null;
    defect_question_picture?: string | null;
  }[];
};

/** The torque of each wheel's nuts, in newton metres. */
export type SavedTorqueReadings =
  { id?: number; wheel_plan_setup_id: Id; torque_reading?: number | string | null }[] | null;

export type TorqueReportRecord = {
  id: number;
  vehicle?: VehicleRecord | null;
  trailer_no?: string | null;
  /** Set on a trailer's report. */
  have_trailer?: Flag | string;
  wheel_plan_id?: number;
  wheel_plan?: WheelPlan;
  odometer_reading?: number | string;
  reading_detail?: SavedTorqueReadings;
  /** "Y" once the second reading was saved, "N" before. */
  has_child?: string;
  child?: Pick<
    TorqueReportRecord,
    'odometer_reading' | 'vehicle' | 'trailer_no' | 'created_at' | 'reading_detail'
  > | null;
  user?: Driver;
  created_at?: string;
  updated_at?: string;
};
