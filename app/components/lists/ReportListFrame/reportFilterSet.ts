import type { ReportFilters } from '@/records/reportFilters';

/** The filters of one list, and the texts that its pickers show. A choice enters both at once. */
export type ReportFilterSet = ReportFilters & {
  /** Names of the chosen driver, vehicle, trailer, check form and type of report. */
  dName?: string;
  vName?: string;
  tName?: string;
  name?: string;
  reportTypeName?: string;
};
