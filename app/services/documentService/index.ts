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

/** These paths may answer with `code` instead of `status`. */
type Answer = ApiEnvelope & { code?: number | string };

const isSaved = (body: Answer) =>
  isAccepted(body) && (typeof body.code !== 'number' || isAccepted({ status: body.code }));

const read = <Body>(path: string, query?: Query, check?: (body: Body) => boolean) =>
  call<Body>({ path, query, check, accept: 'answer' });

/** Gives the first documents and one page of the later ones. What `event` means differs by document centre. */
const listing =
  <Listing extends { status?: number | string }>(path: string) =>
  (id: Id, event?: string, page = 1) =>
    read<Listing>(pathTo(path, id), { event, page }, ({ status }) => sameId(status, 200));

const upload = (path: string) => (form: FormParts, onProgress?: OnProgress) =>
  call<Answer>({ path, body: form, accept: 'http', check: isSaved, onProgress });

/** Changes a stored document. `status` or `code` must say 200; the drivers' paths write that as a text. */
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

/** The document centres of vehicles, trailers and drivers. A driver's documents are asked for with the user id. */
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
  // `urlConstants` names these two misleadingly: the first one reads a sheet, the second one changes it.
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
