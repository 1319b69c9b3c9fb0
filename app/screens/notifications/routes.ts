import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { NotificationControlCenter } from './NotificationControlCenter';
import { NotificationScreen } from './NotificationScreen';

export const notificationsRoutes: Routes = {
  [screens.main.notification]: recordScreen(() => NotificationScreen),
  [screens.main.notificationControl]: recordScreen(() => NotificationControlCenter),
};
