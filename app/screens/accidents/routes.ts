import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { AccidentMediaViewerScreen } from './AccidentMediaViewerScreen';
import { AccidentReportChat, RoadReportChatScreen } from './AccidentReportChat';
import { AccidentReportPdfViewer } from './AccidentReportPdfViewer';
import { PersonalAccidentReportsScreen, RoadAccidentReportsScreen } from './AccidentReportsScreen';
import { PersonalAccidentReportForm } from './PersonalAccidentReportForm';
import { RoadAccidentReportForm } from './RoadAccidentReportForm';

export const accidentsRoutes: Routes = {
  [screens.personalAccidentReports]: lazyScreen(() => PersonalAccidentReportsScreen),
  [screens.roadAccidentReports]: lazyScreen(() => RoadAccidentReportsScreen),
  // Each account gets a new form, since that begins with the name of who reports.
  [screens.personalAccidentReportForm]: recordScreen(() => PersonalAccidentReportForm),
  [screens.roadAccidentReportForm]: recordScreen(() => RoadAccidentReportForm),
  [screens.accidentReportsMedia]: recordScreen(
    () => AccidentMediaViewerScreen,
    ({ media }) => JSON.stringify(media),
  ),
  // Reports of different kinds may have the same id.
  [screens.accidentReportDetailPdf]: recordScreen(
    () => AccidentReportPdfViewer,
    ({ screenType, id }) => `${screenType} ${id}`,
  ),
  [screens.accidentReportsChat]: recordScreen(() => AccidentReportChat),
  [screens.roadReportsChat]: recordScreen(() => RoadReportChatScreen),
};
