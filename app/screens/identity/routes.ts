import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { InductionUserDetailsScreen } from './InductionUserDetailsScreen';

export const identityRoutes: Routes = {
  [screens.inductionUserDetailsGetter]: recordScreen(() => InductionUserDetailsScreen),
};
