import type { ClientCompany } from './account';
import type { Id } from './common';
import type { WheelPlan } from './wheels';

/** Due dates of a vehicle's documents, texts in "dd-MMM-yyyy"; intervals in weeks or months. */
export type VehicleDocumentDates = {
  last_inspection?: string;
  next_inspection?: string;
  get_week?: number;
  last_mot?: string;
  next_mot?: string;
  mot_interval?: number;
  last_service?: string;
  next_service?: string;
  last_tax?: string;
  next_tax?: string;
  tax_duration?: number;
  break_test?: string;
  next_break_test?: string;
  break_test_inteval?: number;
  last_anti_freeze_check?: string;
  next_anti_freeze_check?: string;
  last_tacho_two_year_check?: string;
  next_tacho_two_year_check?: string;
  insurance_last_date?: string;
  insurance_next_date?: string;
  dvs_last_date?: string;
  dvs_next_date?: string;
  mixer_last_date?: string;
  mixture_inspection_expiry?: string;
  mixer_frequency?: number;
};

export type VehicleRecord = VehicleDocumentDates & {
  id: number;
  vehicle_number: string;
  manufacturer?: string;
  model?: string;
  year_of_registration?: string;
  color?: string;
  registration_nation?: string;
  owner_type?: string;
  status?: string;
  /** true, or the text that says why the vehicle can't be edited. */
  editable?: boolean | string;
  client_id?: number;
  company_name?: string;
  client?: Partial<ClientCompany> & { description?: string };
  wheel_plan_id?: number;
  wheel_plan?: WheelPlan;
  wheel_plan_info?: { wheel_plan_setup_id: number }[];
  /** A wheel reading was taken within the last seven days. */
  wheel_reading?: boolean;
  last_odometer_reading?: number | string | null;
  is_mixer?: string;
  /** When its tracker last reported, as "2025-03-05 14:30:00". */
  last_data?: string | null;
};

/** A vehicle of the manager's live map. */
export type VehicleWithMapData = {
  id: number;
  vehicle_number: string;
  device_id?: Id;
  /** 1: the vehicle has open issues. */
  flag?: number;
  last_location?: {
    latitude?: number | string | null;
    longitude?: number | string | null;
    speed?: number | string | null;
    tacho_speed?: number | string | null;
    tacho_odometer_value?: number | string | null;
    ignition?: number | string | boolean | null;
    tacho_movement?: number | string | boolean | null;
    tacho_fuel_level?: number | string | null;
    tacho_fuel_rate?: number | string | null;
    tacho_instantaneous_fuel_ecomomy?: number | string | null;
    tacho_driver1_name?: string | null;
    tacho_driver1_surname?: string | null;
    tacho_driver1_working_state?: string | number | null;
    updated_at?: string | null;
  } | null;
};
