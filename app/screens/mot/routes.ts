import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { CheckMot } from './CheckMot';
import { MOTSearchHistoryScreen } from './MotSearchHistoryScreen';
import { MotSingleReportScreen } from './MotSingleReportScreen';

export const motRoutes: Routes = {
  [screens.mot.checkMot]: lazyScreen(() => CheckMot),
  [screens.mot.motSearchHistory]: lazyScreen(() => MOTSearchHistoryScreen),
  [screens.mot.motSingleReport]: recordScreen(
    () => MotSingleReportScreen,
    ({ item }) => item?.registrationNumber,
  ),
};
