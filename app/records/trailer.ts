import type { ClientCompany } from './account';

/** Dates of a trailer's documents; intervals in weeks. */
export type TrailerDocumentDates = {
  pmi?: string;
  next_pmi?: string;
  pmi_interval?: number;
  mot?: string;
  last_mot?: string;
  next_mot?: string;
  services?: string;
  next_service?: string;
  break_test?: string;
  next_break_test?: string;
  break_test_interval?: number;
};

export type TrailerRecord = TrailerDocumentDates & {
  id: number;
  registration_number: string;
  make?: string;
  model?: string;
  color?: string;
  year_of_registration?: string;
  chassis_number?: string;
  ownership_type?: string;
  status?: string;
  /** true, or the text that says why the trailer can't be edited. */
  editable?: boolean | string;
  client_id?: number;
  client?: Partial<ClientCompany> & { description?: string };
  wheel_plan_id?: number;
};
