import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DocumentCenterScreen } from './DocumentCenterScreen';
import { DocumentUpload } from './DocumentUpload';
import { DriverDocumentCenter } from './DriverDocumentCenter';
import { DriverDocumentCenterUpload } from './DriverDocumentCenterUpload';
import { DriverLicenceView } from './DriverLicenceView';
import { PMIFormDocumentCenter } from './PMIFormDocumentCenter';
import { PMIPdfViewer } from './PMIPdfViewer';
import { TrailerDocumentCenter } from './TrailerDocumentCenter';
import { TrailerDocumentCenterUpload } from './TrailerDocumentCenterUpload';
import { TrailerPMIFormDocumentCenter } from './TrailerPMIFormDocumentCenter';
import { UpdateDocumentCenterDocScreen } from './UpdateDocumentCenterDocScreen';
import { UpdateDriverDocCenterDoc } from './UpdateDriverDocCenterDoc';
import { UpdateTrailerDocCenterDoc } from './UpdateTrailerDocCenterDoc';

const ofItem = ({ vehicleId }: { vehicleId?: unknown }) => vehicleId;
const ofUpload = ({ vehicleIdParam, typeParam }: { vehicleIdParam?: unknown; typeParam?: unknown }) =>
  [vehicleIdParam, typeParam].join();
const ofDriverUpload = (params: { driverIdParam?: unknown; typeParam?: unknown; inTypeParam?: unknown }) =>
  [params.driverIdParam, params.typeParam, params.inTypeParam].join();
/** A stored sheet has an id, a new one is known by whose it is. */
const ofSheet = ({ editId, screenProps }: { editId?: unknown; screenProps?: { Vehicles?: unknown } }) =>
  editId ?? screenProps?.Vehicles;
/** First documents are told apart by their owner and type, later ones by themselves. */
const ofReplacement = (params: object) => JSON.stringify(params);

export const documentsRoutes: Routes = {
  [screens.documentCenter]: recordScreen(() => DocumentCenterScreen, ofItem),
  [screens.trailerDocumentCenter]: recordScreen(() => TrailerDocumentCenter, ofItem),
  [screens.driverDocumentCenter]: recordScreen(() => DriverDocumentCenter, ofItem),
  [screens.uploadDocumentCenter]: recordScreen(() => DocumentUpload, ofUpload),
  [screens.uploadTrailerDocumentCenter]: recordScreen(() => TrailerDocumentCenterUpload, ofUpload),
  [screens.driverDocumentCenterUpload]: recordScreen(() => DriverDocumentCenterUpload, ofDriverUpload),
  [screens.driverDriverLicenceView]: recordScreen(
    () => DriverLicenceView,
    ({ driverIdParam }) => driverIdParam,
  ),
  [screens.pmiFormDocumentCenter]: recordScreen(() => PMIFormDocumentCenter, ofSheet),
  [screens.trailerPMIDocumentCenter]: recordScreen(() => TrailerPMIFormDocumentCenter, ofSheet),
  [screens.updateDocumentCenterDoc]: recordScreen(() => UpdateDocumentCenterDocScreen, ofReplacement),
  [screens.updateTrailerDocumentCenterDoc]: recordScreen(() => UpdateTrailerDocCenterDoc, ofReplacement),
  [screens.updateDriverDocumentCenterDoc]: recordScreen(() => UpdateDriverDocCenterDoc, ofReplacement),
  [screens.pmiPDFsViewer]: recordScreen(() => PMIPdfViewer),
};
