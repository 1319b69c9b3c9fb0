import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DocumentCenterScreen } from './DocumentCenterScreen';
import { DocumentUpload } from './DocumentUpload';
import { DriverDocumentCenter } from './DriverDocumentCenter';
import { PMIPdfViewer } from './PMIPdfViewer';
import { TrailerDocumentCenter } from './TrailerDocumentCenter';
import { TrailerDocumentCenterUpload } from './TrailerDocumentCenterUpload';

const ofItem = ({ vehicleId }: { vehicleId?: unknown }) => vehicleId;
const ofUpload = ({ vehicleIdParam, typeParam }: { vehicleIdParam?: unknown; typeParam?: unknown }) =>
  [vehicleIdParam, typeParam].join();

export const documentsRoutes: Routes = {
  [screens.documentCenter]: recordScreen(() => DocumentCenterScreen, ofItem),
  [screens.trailerDocumentCenter]: recordScreen(() => TrailerDocumentCenter, ofItem),
  [screens.driverDocumentCenter]: recordScreen(() => DriverDocumentCenter, ofItem),
  [screens.uploadDocumentCenter]: recordScreen(() => DocumentUpload, ofUpload),
  [screens.uploadTrailerDocumentCenter]: recordScreen(() => TrailerDocumentCenterUpload, ofUpload),
  [screens.pmiPDFsViewer]: recordScreen(() => PMIPdfViewer),
};
