import { navigate, screens } from '@/navigation';
import type { VehicleInitialDocuments } from '@/records/documents';
import { documentService } from '@/services/documentService';

import { asListing, keyOfRow, type Centre } from './centre';

export const vehicleCentre: Centre<VehicleInitialDocuments> = {
  title: 'Documents',
  typePrompt: 'Select Document Type',
  cardOrder: [
    'MOT',
    'PMI',
    'Service',
    'TAX',
    'Brake Test',
    'Anti Freeze',
    'Insurance',
    'DVS',
    'Tacho 2 Year Check',
    'Mixer',
  ],
  load: async (...query) => asListing(await documentService.getDocumentCenterDocs(...query)),
  judgesAlone: true,
  viewsEmpty: true,
  replaceFirst: ({ id, name }, { key }) =>
    navigate(screens.updateDocumentCenterDoc, { isInitial: true, vehicleId: id, reasonService: key, name }),
  replaceLater: ({ name }, { id }, reasonService) =>
    navigate(screens.updateDocumentCenterDoc, { vehicel_document_id: id, reasonService, name }),
  reasonOf: keyOfRow,
  sheets: {
    load: documentService.getPMIDataFromId,
    open: params => navigate(screens.pmiFormDocumentCenter, params),
  },
};
