import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { InspectionSheet } from './inspectionSheet/InspectionSheet';
import { DocumentCentre } from './DocumentCentre';
import { DriverDocumentCenterUpload } from './DriverDocumentCenterUpload';
import { DriverLicenceView } from './DriverLicenceView';
import { drivers } from './owners/driver';
import { trailers } from './owners/trailer';
import { vehicles } from './owners/vehicle';
import { PMIPdfViewer } from './PMIPdfViewer';
import { ReplaceForm } from './ReplaceForm';
import { UploadForm } from './upload/UploadForm';

const ofItem = ({ vehicleId }: { vehicleId?: unknown }) => vehicleId;
const ofUpload = ({ vehicleIdParam, typeParam }: { vehicleIdParam?: unknown; typeParam?: unknown }) =>
  [vehicleIdParam, typeParam].join();
const ofDriverUpload = (params: { driverIdParam?: unknown; typeParam?: unknown; inTypeParam?: unknown }) =>
  [params.driverIdParam, params.typeParam, params.inTypeParam].join();
/** Tells inspection sheets apart: a stored one by its id, a new one by its vehicle or trailer. */
const ofSheet = ({ editId, screenProps }: { editId?: unknown; screenProps?: { Vehicles?: unknown } }) =>
  editId ?? screenProps?.Vehicles;
/** Tells replacements apart. First documents have no id, but an owner and a type. */
const ofReplacement = (params: object) => JSON.stringify(params);

export const documentsRoutes: Routes = {
  [screens.documentCenter]: recordScreen(() => [DocumentCentre, { owner: vehicles }], ofItem),
  [screens.trailerDocumentCenter]: recordScreen(() => [DocumentCentre, { owner: trailers }], ofItem),
  [screens.driverDocumentCenter]: recordScreen(() => [DocumentCentre, { owner: drivers }], ofItem),
  [screens.uploadDocumentCenter]: recordScreen(() => [UploadForm, { owner: vehicles }], ofUpload),
  [screens.uploadTrailerDocumentCenter]: recordScreen(() => [UploadForm, { owner: trailers }], ofUpload),
  [screens.driverDocumentCenterUpload]: recordScreen(() => DriverDocumentCenterUpload, ofDriverUpload),
  [screens.driverDriverLicenceView]: recordScreen(
    () => DriverLicenceView,
    ({ driverIdParam }) => driverIdParam,
  ),
  [screens.pmiFormDocumentCenter]: recordScreen(() => [InspectionSheet, { owner: vehicles }], ofSheet),
  [screens.trailerPMIDocumentCenter]: recordScreen(() => [InspectionSheet, { owner: trailers }], ofSheet),
  [screens.updateDocumentCenterDoc]: recordScreen(() => [ReplaceForm, { owner: vehicles }], ofReplacement),
  [screens.updateTrailerDocumentCenterDoc]: recordScreen(
    () => [ReplaceForm, { owner: trailers }],
    ofReplacement,
  ),
  [screens.updateDriverDocumentCenterDoc]: recordScreen(
    () => [ReplaceForm, { owner: drivers }],
    ofReplacement,
  ),
  [screens.pmiPDFsViewer]: recordScreen(() => PMIPdfViewer),
};
