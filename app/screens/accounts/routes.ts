import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DeleteAccountScreen } from './DeleteAccountScreen';

export const accountsRoutes: Routes = {
  [screens.deleteAccount]: recordScreen(() => DeleteAccountScreen),
};
