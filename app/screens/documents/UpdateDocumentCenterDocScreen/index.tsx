import type { ScreenProps, screens } from '@/navigation';
import { documentService } from '@/services/documentService';

import { ReplaceForm } from '../replace/ReplaceForm';

const missing = {
  title: 'Validation',
  file: 'Please select document.',
  reason: 'Please enter a reason.',
};

export function UpdateDocumentCenterDocScreen({
  route: { params },
}: ScreenProps<typeof screens.updateDocumentCenterDoc>) {
  const { isInitial, vehicleId, vehicel_document_id, reasonService } = params;
  const target = isInitial
    ? { send: documentService.updateInitialDocCenterDoc, idField: 'vehicle_id', id: vehicleId }
    : {
        send: documentService.updateDocumentCenterDoc,
        idField: 'vehicel_document_id',
        id: vehicel_document_id,
      };
  return (
    <ReplaceForm
      replacement={{
        ...target,
        typeField: 'reasonService',
        type: reasonService,
        mostFiles: reasonService === 'next_inspection' ? 4 : 1,
        missing,
      }}
    />
  );
}
