import type { ReportFilters } from '@/services/reportServices';

/** One record for each list: what is sent, and the texts that the pickers show. A choice enters it at once. */
export type ReportFilterSet = ReportFilters & {
  /** The chosen driver, vehicle, trailer, check form and type of report. */
  dName?: string;
  vName?: string;
  tName?: string;
  name?: string;
  reportTypeName?: string;
};
