import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type { GapAnalysisReport } from '@/records/monthlyReport';

import { call, pathTo, type ApiEnvelope, type Page } from '../api';

/** The filters' word for every year and every month. */
const unlessAll = (value?: Id) => (value === 'All' ? undefined : value);

/** Monthly reports and gap analyses. */
export const analyticsReports = {
  /** Days as "dd-MM-yyyy". The caller tests the `status` of the answer's body. */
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
      // It is reckoned from everything that happened in that time.
      timeout: 120_000,
    }),

  getGapAnalysisReportListing: (page = 1, year?: Id, month?: Id) =>
    call<{ data?: { reports?: Page<GapAnalysisReport> } }>({
      path: urlConstants.gapAnalysisReports,
      page,
      filters: { year: unlessAll(year), month: unlessAll(month) },
      accept: 'answer',
    }),

  getSingleGapAnalysisReportFromBackend: (id: Id) =>
    call<{ file_url?: string }>({ path: pathTo(urlConstants.singleGapAnalysisReport, id), accept: 'answer' }),

  /** The first year and month for which there are reports. */
  getGapAvailableReportsYearsMonth: () =>
    call<{ data?: { year?: number; month?: number } }>({
      path: urlConstants.getGapYearsMonthForAvailableReports,
      accept: 'answer',
    }),
};
