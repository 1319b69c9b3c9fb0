import { SignatureModal } from '@/components/dialogs/SignatureModal';

import { LoaderScreen } from '../LoaderScreen';

/** The loader of a signed-in account, which can ask for a signature. The way to the login doesn't load the drawing pad. */
export const GatedLoaderScreen = () => <LoaderScreen signatureGate={SignatureModal} />;
