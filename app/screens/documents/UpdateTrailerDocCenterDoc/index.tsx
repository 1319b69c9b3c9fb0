import type { ScreenProps, screens } from '@/navigation';
import { documentService } from '@/services/documentService';

import { ReplaceForm } from '../replace/ReplaceForm';

const missing = {
  title: 'Validation',
  file: 'Please select a Document.',
  reason: 'Please enter a reason.',
};

export function UpdateTrailerDocCenterDoc({
  route: { params },
}: ScreenProps<typeof screens.updateTrailerDocumentCenterDoc>) {
  const { isInitial, vehicleId, vehicel_document_id, reasonService } = params;
  const target = isInitial
    ? { send: documentService.updateInitialTrailerDocCenterDoc, idField: 'trailer_id', id: vehicleId }
    : {
        send: documentService.updateTrailerDocumentCenterDoc,
        idField: 'trailer_document_id',
        id: vehicel_document_id,
      };
  return (
    <ReplaceForm replacement={{ ...target, typeField: 'reasonService', type: reasonService, missing }} />
  );
}
