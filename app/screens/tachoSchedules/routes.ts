import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { CreateScheduleScreen } from './CreateScheduleScreen';
import { ScheduleDetailScreen } from './ScheduleDetailScreen';
import { TachoDownloadSchedule } from './TachoDownloadSchedule';
import { TachoInstantDownloadScreen } from './TachoInstantDownloadScreen';

export const tachoSchedulesRoutes: Routes = {
  [screens.tachoDownloadScheduleScreen]: recordScreen(() => TachoDownloadSchedule),
  [screens.createTachoSchedule]: recordScreen(
    () => CreateScheduleScreen,
    ({ editItem }) => editItem?.id,
  ),
  [screens.tachoDownloadScheduleDetail]: recordScreen(() => ScheduleDetailScreen),
  [screens.tachoInstantDownloads]: recordScreen(() => TachoInstantDownloadScreen),
};
