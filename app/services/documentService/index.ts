import { urlConstants } from '@/constants/urlConstants';
import { sameId, type Id } from '@/records/common';
import type {
  DocumentCentreListing,
  DriverDocumentListing,
  HeldLicenceCategory,
  LicenceCategory,
  LicenceRenewal,
  StoredPmiSheet,
  TrailerInitialDocuments,
  VehicleInitialDocuments,
} from '@/records/documents';
import type { FormParts } from '@/utils/formParts';

import { call, isAccepted, pathTo, type ApiEnvelope, type DataOf, type OnProgress, type Query } from '../api';

/** These paths also answer with a `code`, which then says what others say by their `status`. */
type Answer = ApiEnvelope & { code?: number | string };

const isSaved = (body: Answer) =>
  isAccepted(body) && (typeof body.code !== 'number' || isAccepted({ status: body.code }));

const read = <Body>(path: string, query?: Query, check?: (body: Body) => boolean) =>
  call<Body>({ path, query, check, accept: 'answer' });

/** The first documents, and a page of later ones. Which `event` narrows each of them the centre knows. */
const listing =
  <Listing extends { status?: number | string }>(path: string) =>
  (id: Id, event?: string, page = 1) =>
    read<Listing>(pathTo(path, id), { event, page }, ({ status }) => sameId(status, 200));

const upload = (path: string) => (form: FormParts, onProgress?: OnProgress) =>
  call<Answer>({ path, body: form, accept: 'http', check: isSaved, onProgress });

/** Changes what is stored. The body must say that it was done; drivers' answers say it in a text, too. */
const change =
  (path: string, isDone: (said: unknown) => boolean = said => said === 200) =>
  (form: FormParts, onProgress?: OnProgress) =>
    call<Answer>({
      path,
      body: form,
      accept: 'answer',
      check: body => isSaved(body) && [body.status, body.code].some(isDone),
      onProgress,
    });
const changeOfDriver = (path: string) => change(path, said => sameId(said as Id, 200));

const sheet = (path: string) => (id: Id) =>
  read<DataOf<StoredPmiSheet | null>>(pathTo(path, id, 'not_initial'));

const licences =
  <Body>(path: string) =>
  (driverId: Id, page = 1) =>
    read<Body>(pathTo(path, driverId), { page });

/** The papers that make vehicles, trailers and drivers legal. A driver's listing is asked for by the user id. */
export const documentService = {
  getDocumentCenterDocs: listing<DocumentCentreListing<VehicleInitialDocuments>>(
    urlConstants.documentCenterDocs,
  ),
  postPMIDocumentCenter: upload(urlConstants.postPMIDocumentCenter),
  getPMIDataFromId: sheet(urlConstants.getPMISheetDataById),
  updatePMIDataFromId: change(urlConstants.updatePMISheetDataById),
  updateDocumentCenterDoc: change(urlConstants.updateFollowUpDoc),
  updateInitialDocCenterDoc: change(urlConstants.updateInitialDoc),

  getTrailerDocumentCenterDocs: listing<DocumentCentreListing<TrailerInitialDocuments>>(
    urlConstants.trailerDocumentCenterDocs,
  ),
  postUploadTrailerDocumentCenter: upload(urlConstants.uploadTrailerDocumentCenter),
  // The two paths are named the wrong way round.
  getTrailerPMIDataFromId: sheet(urlConstants.updateTrailerDocCenterPMI),
  updateTrailerPMIDataFromId: change(urlConstants.addTrailerDocCenterPMI),
  updateTrailerDocumentCenterDoc: change(urlConstants.updateTrailerDocCenterFollowDoc),
  updateInitialTrailerDocCenterDoc: change(urlConstants.updateTrailerDocCenterInitialDoc),

  getDriverDocumentCenterDocs: listing<DriverDocumentListing>(urlConstants.driverDocumentCentreGetAll),
  postUploadDriverDocumentCenter: upload(urlConstants.uploadDriverDocumentCenter),
  updateDriverDocumentCenterFollowDoc: changeOfDriver(urlConstants.updateDriverDocCenterFollowDoc),
  updateInitialDriverDocCenterDoc: changeOfDriver(urlConstants.updateDriverDocCenterInitialDoc),
  getDriverInitialCategoryTypes: (driverId: Id) =>
    read<{ data?: HeldLicenceCategory[] | null }>(
      pathTo(urlConstants.getDriverDocInitialCategoryTypes, driverId),
    ),
  getDriverInitialDriverLicences: licences<{ data?: { licences?: LicenceCategory[] | null } | null }>(
    urlConstants.initalDriverLicenceDocCenter,
  ),
  getDriverFollowUpDriverLicences: licences<{ data?: LicenceRenewal[] | null }>(
    urlConstants.followupDriverLicenceDocCenter,
  ),
};
