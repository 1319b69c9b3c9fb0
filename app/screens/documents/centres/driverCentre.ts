import { navigate, screens } from '@/navigation';
import type { DriverInitialDocuments } from '@/records/documents';
import { documentService } from '@/services/documentService';

import { firstOf, type Centre } from './centre';

/** Its items are known by their user id. */
export const driverCentre: Centre<DriverInitialDocuments> = {
  title: 'Driver Documents',
  typePrompt: 'Select Event Type',
  load: async (...query) => {
    const { data, initial_data } = await documentService.getDriverDocumentCenterDocs(...query);
    return {
      rows: data?.documents,
      page: data?.current_page,
      lastPage: data?.last_page,
      extra: firstOf(initial_data),
    };
  },
  mayHoldLonger: true,
  replaceFirst: ({ name }, { key }, { id }) =>
    navigate(screens.updateDriverDocumentCenterDoc, {
      isInitial: true,
      driver_document_id: id,
      reasonService: key,
      name,
    }),
  replaceLater: ({ name }, { id }, reasonService) =>
    navigate(screens.updateDriverDocumentCenterDoc, { driver_document_id: id, reasonService, name }),
  reasonOf: ({ service }) => service,
};
