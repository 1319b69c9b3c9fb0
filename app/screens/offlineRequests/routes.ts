import { lazyScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { OfflineRequestsScreen } from './OfflineRequestsScreen';

export const offlineRequestsRoutes: Routes = {
  [screens.offlineReqeuests]: lazyScreen(() => OfflineRequestsScreen),
};
