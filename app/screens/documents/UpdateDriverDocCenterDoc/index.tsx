import type { ScreenProps, screens } from '@/navigation';
import { documentService } from '@/services/documentService';

import { ReplaceForm } from '../replace/ReplaceForm';

const missing = { title: 'Stop', file: 'Please Select A Document.', reason: 'Please Enter A Reason.' };

export function UpdateDriverDocCenterDoc({
  route: { params },
}: ScreenProps<typeof screens.updateDriverDocumentCenterDoc>) {
  const { isInitial, driver_document_id, reasonService } = params;
  return (
    <ReplaceForm
      replacement={{
        send: isInitial
          ? documentService.updateInitialDriverDocCenterDoc
          : documentService.updateDriverDocumentCenterFollowDoc,
        idField: 'driver_document_id',
        id: driver_document_id,
        typeField: 'driver_service',
        type: reasonService,
        missing,
      }}
    />
  );
}
