import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type { GapAnalysisReport } from '@/records/monthlyReport';

import { call, pathTo, type ApiEnvelope, type PageOf } from '../api';

/** The pickers say "All" for every year and every month, which isn't sent. */
const unlessAll = (value?: Id) => (value === 'All' ? undefined : value);

/** Monthly reports and gap analyses. */
export const analyticsReports = {
  /** Days as "dd-MM-yyyy". The caller checks `status` in the body. */
  getReportAutomation: <Body = ApiEnvelope>({
    start_date,
    end_date,
  }: {
    start_date: string;
    end_date: string;
  }) =>
    call<Body>({
      path: urlConstants.reportAutomation,
      query: { start_date, end_date },
      accept: 'answer',
      check: Boolean,
      // Takes long: the back end computes it from everything that happened in that time.
      timeout: 120_000,
    }),

  getGapAnalysisReportListing: (page = 1, year?: Id, month?: Id) =>
    call<{ data?: { reports?: PageOf<GapAnalysisReport> } }>({
      path: urlConstants.gapAnalysisReports,
      page,
      filters: { year: unlessAll(year), month: unlessAll(month) },
      accept: 'answer',
    }),

  getSingleGapAnalysisReportFromBackend: (id: Id) =>
    call<{ file_url?: string }>({ path: pathTo(urlConstants.singleGapAnalysisReport, id), accept: 'answer' }),

  /** The first year and month that have reports. */
  getGapAvailableReportsYearsMonth: () =>
    call<{ data?: { year?: number; month?: number } }>({
      path: urlConstants.getGapYearsMonthForAvailableReports,
      accept: 'answer',
    }),
};
