import { navigate, screens } from '@/navigation';
import type { TrailerInitialDocuments } from '@/records/documents';
import { documentService } from '@/services/documentService';

import { asListing, keyOfRow, type Centre } from './centre';

export const trailerCentre: Centre<TrailerInitialDocuments> = {
  title: 'Trailer Documents',
  typePrompt: 'Select Document Type',
  cardOrder: ['MOT', 'PMI', 'Service', 'Brake Test'],
  load: async (...query) => asListing(await documentService.getTrailerDocumentCenterDocs(...query)),
  startsAfresh: true,
  mayHoldLonger: true,
  viewsEmpty: true,
  replaceFirst: ({ id, name }, { key }) =>
    navigate(screens.updateTrailerDocumentCenterDoc, {
      isInitial: true,
      vehicleId: id,
      reasonService: key,
      name,
    }),
  replaceLater: ({ name }, { id }, reasonService) =>
    navigate(screens.updateTrailerDocumentCenterDoc, { vehicel_document_id: id, reasonService, name }),
  reasonOf: keyOfRow,
  sheets: {
    load: documentService.getTrailerPMIDataFromId,
    open: params => navigate(screens.trailerPMIDocumentCenter, params),
  },
};
