import type { Id } from '@/records/common';

/** The filters of the report lists. Screens keep texts of their own in the same record; these alone are sent. */
export type ReportFilters = {
  /** "dd/MM/yyyy" */
  start_date?: string | null;
  end_date?: string | null;
  driver_id?: Id | null;
  vehicle_id?: Id | null;
  trailer_id?: Id | null;
  trailer_no?: string | null;
  /** Name of a check form; reports show it as their stage. */
  stage?: string | null;
  /** Id of a check form. */
  check_id?: Id | null;
  /** "1" with defects, "2" without, "3" both. */
  report_filter?: string | null;
};
