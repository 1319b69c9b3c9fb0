import type { Id } from './common';

/**
 * What the lists of reports can be filtered by. The record that an operation gets also holds the texts that the pickers
 * show, so it names each filter that it sends.
 */
export type ReportFilters = {
  /** "dd/MM/yyyy" */
  start_date?: string | null;
  end_date?: string | null;
  driver_id?: Id | null;
  vehicle_id?: Id | null;
  trailer_id?: Id | null;
  trailer_no?: string | null;
  /** Name of a check form. */
  stage?: string | null;
  /** Id of a check form. */
  check_id?: Id | null;
  /** "1" with defects, "2" without, "3" both. */
  report_filter?: string | null;
};
