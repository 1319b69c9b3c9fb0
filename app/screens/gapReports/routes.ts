import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { GapAnalysisReportScreen } from './GapAnalysisReportScreen';
import { MonthlyAutoReport } from './MonthlyAutoReport';
import { ViewSingleGapAnalysisReport } from './ViewSingleGapAnalysisReport';

export const gapReportsRoutes: Routes = {
  [screens.gapAnalysisReports]: recordScreen(() => GapAnalysisReportScreen),
  [screens.singleGapAnalysisReport]: recordScreen(() => ViewSingleGapAnalysisReport),
  [screens.montlyAutoReports]: lazyScreen(() => MonthlyAutoReport),
};
