import type { ScreenProps, screens } from '@/navigation';
import { documentService } from '@/services/documentService';

import { ReplaceForm, type ReplacementKind } from '../replace/ReplaceForm';

const ofTrailer: ReplacementKind = {
  first: { send: documentService.updateInitialTrailerDocCenterDoc, idField: 'trailer_id' },
  later: { send: documentService.updateTrailerDocumentCenterDoc, idField: 'trailer_document_id' },
  typeField: 'reasonService',
  missing: {
    title: 'Validation',
    file: 'Please select a Document.',
    reason: 'Please enter a reason.',
  },
};

export const UpdateTrailerDocCenterDoc = ({
  route: { params },
}: ScreenProps<typeof screens.updateTrailerDocumentCenterDoc>) => (
  <ReplaceForm
    kind={ofTrailer}
    isFirst={params.isInitial}
    id={params.isInitial ? params.vehicleId : params.vehicel_document_id}
    type={params.reasonService}
    name={params.name}
  />
);
