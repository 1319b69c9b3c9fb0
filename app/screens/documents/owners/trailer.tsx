import { TrailerPicker } from '@/components/inputs/recordPickers';
import { useAnswer } from '@/hooks/useAnswer';
import { useTrailerChoices } from '@/hooks/recordChoices';
import { navigate, screens } from '@/navigation';
import type { Id } from '@/records/common';
import { documentService } from '@/services/documentService';
import { trailersService } from '@/services/trailersService';

import { trailerPmiSectionFields } from '../inspectionSheet/pmiFields';
import { asListing, keyOfRow, type FleetOwner } from './owner';
import { trailerTypes } from './trailerTypes';

const loadTrailer = async (id: Id) => (await trailersService.getSingleTrailerById(id)).data?.trailers;

export const trailers: FleetOwner = {
  fleet: 'trailers',
  pickerLabel: 'Trailers (Only Active)',
  Picker: ({ onPick, ...look }) => (
    <TrailerPicker
      {...useTrailerChoices()}
      {...look}
      onSelect={({ id, registration_number }) => onPick({ id, name: registration_number })}
    />
  ),
  useRecord({ id, name }) {
    const { answer, ...naming } = useAnswer(name ? undefined : id, () => loadTrailer(id!));
    return { name: name ?? answer?.registration_number, naming, types: trailerTypes };
  },
  loadRecord: loadTrailer,

  centre: screens.trailerDocumentCenter,
  title: 'Trailer Documents',
  prompt: 'Select Trailer',
  typePrompt: 'Select Document Type',
  cardOrder: ['MOT', 'PMI', 'Service', 'Brake Test'],
  load: async (...query) => asListing(await documentService.getTrailerDocumentCenterDocs(...query)),
  startsAfresh: true,
  mayHoldLonger: true,
  viewsEmpty: true,

  openUpload: ({ id, name }) =>
    navigate(screens.uploadTrailerDocumentCenter, { vehicleIdParam: id, vehicleNumberParam: name }),
  upload: documentService.postUploadTrailerDocumentCenter,
  sheets: {
    fields: trailerPmiSectionFields,
    isTrailer: true,
    load: documentService.getTrailerPMIDataFromId,
    open: params => navigate(screens.trailerPMIDocumentCenter, params),
    update: documentService.updateTrailerPMIDataFromId,
    begun: { odometer_reading: 0 },
  },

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
  replacement: {
    first: { send: documentService.updateInitialTrailerDocCenterDoc, idField: 'trailer_id' },
    later: { send: documentService.updateTrailerDocumentCenterDoc, idField: 'trailer_document_id' },
    typeField: 'reasonService',
    missing: { title: 'Validation', file: 'Please select a Document.', reason: 'Please enter a reason.' },
  },
};
