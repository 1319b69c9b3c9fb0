import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { AddNewAccountScreen } from './AddNewAccountScreen';
import { GatedLoaderScreen } from './GatedLoaderScreen';
import { SignupScreen } from './SignupScreen';
import { TermsAndConditionScreen } from './TermsAndConditionScreen';

export const entryRoutes: Routes = {
  [screens.loader]: lazyScreen(() => GatedLoaderScreen),
  [screens.termsAndCondition]: recordScreen(() => TermsAndConditionScreen),
  [screens.main.addNewAccount]: lazyScreen(() => AddNewAccountScreen),
  [screens.inAppSignUp]: lazyScreen(() => SignupScreen),
};
