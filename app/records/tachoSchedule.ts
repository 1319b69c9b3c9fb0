import type { Id } from './common';

/** What is read out of a tachograph: each 1 or 0. */
export type TachoData = Record<
  'is_tacho' | 'is_activities' | 'is_events' | 'is_technical' | 'is_driver_card',
  number
>;

export type DownloadPeriod = 'once' | '1D' | '7D' | '14D' | '28D' | '1M';

/** A remote download of tachograph data as it is ordered. Days are written "2024/5/7", times "09:05"; none is an empty text. */
export type TachoScheduleOrder = TachoData & {
  company_name?: string;
  registration_number: string[];
  download_period: DownloadPeriod;
  activity_start_date: string;
  activity_end_date: string;
  due_date: string;
  due_time: string;
  is_urgent: number;
};

/** An ordered download as the service lists it: one for each vehicle. */
export type TachoSchedule = Record<keyof TachoData, Id> & {
  id: number;
  vehicle?: { registration_number?: string } | null;
  company?: { full_name?: string } | null;
  /** 0 to 4. */
  download_status?: number;
  /** How much of the files is there, in percent. */
  tacho_file_statuses_count?: number;
  /** When the download is due, in the service's own words. */
  due_date_attr?: string | null;
  /** "2024-05-07". */
  activity_start_date?: string | null;
  activity_end_date?: string | null;
  /** "2024-05-07 09:05:00". */
  due_date?: string | null;
  download_period: DownloadPeriod;
  /** Above 0 for urgent ones. */
  queue_no?: number | null;
};

/** One thing that happened to a schedule, in the service's own words. */
export type TachoScheduleStatus = {
  /** 0 to 10. */
  download_status?: number;
  download_status_attr?: string;
  description_attr?: string;
  datetime_attr?: string;
};
