import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { InductionFormInputScreen } from './InductionFormInputScreen';
import { InductionFormListingScreen } from './InductionFormListingScreen';
import { InductionFormViewerScreen } from './InductionFormViewerScreen';
import { InductionHTMLFormViewer } from './InductionHTMLFormViewer';
import { MandatoryInductionsDetails } from './MandatoryInductionsDetails';
import { SignatoryInductionListing } from './SignatoryInductionListing';
import { SignatoryInductionPDFViewer } from './SignatoryInductionPDFViewer';

/** Several drivers have the same pack. */
const ofDriver = ({ id, userIdParam }: { id?: unknown; userIdParam?: unknown }) => [id, userIdParam].join();

export const inductionsRoutes: Routes = {
  [screens.inductionFormListing]: recordScreen(() => InductionFormListingScreen),
  [screens.inductionFormInput]: recordScreen(() => InductionFormInputScreen),
  [screens.inductinFormViewer]: recordScreen(() => InductionFormViewerScreen, ofDriver),
  [screens.inductionHtmlFormViewer]: recordScreen(() => InductionHTMLFormViewer, ofDriver),
  [screens.signatoryInductionDocs]: recordScreen(() => SignatoryInductionListing),
  [screens.signatoryInductionDocDetail]: recordScreen(
    () => SignatoryInductionPDFViewer,
    ({ driver_id, document_id }) => [driver_id, document_id].join(),
  ),
  [screens.mandatoryInductionDocDetail]: recordScreen(
    () => MandatoryInductionsDetails,
    ({ data }) => data?.map(({ pdf_url }) => pdf_url).join(),
  ),
};
