import { SignatureModal } from '@/components/dialogs/SignatureModal';
import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { AddNewAccountScreen } from './AddNewAccountScreen';
import { LoaderScreen } from './LoaderScreen';
import { SignupScreen } from './SignupScreen';
import { TermsAndConditionScreen } from './TermsAndConditionScreen';

export const entryRoutes: Routes = {
  // Handed over here, so that the loader on the way to the login doesn't load the drawing pad.
  [screens.loader]: lazyScreen(() => [LoaderScreen, { signatureGate: SignatureModal }]),
  [screens.termsAndCondition]: recordScreen(() => TermsAndConditionScreen),
  [screens.main.addNewAccount]: lazyScreen(() => AddNewAccountScreen),
  [screens.inAppSignUp]: lazyScreen(() => SignupScreen),
};
