import type { ScreenProps, screens } from '@/navigation';
import { documentService } from '@/services/documentService';

import { ReplaceForm, type ReplacementKind } from '../replace/ReplaceForm';

const idField = 'driver_document_id';

const ofDriver: ReplacementKind = {
  first: { send: documentService.updateInitialDriverDocCenterDoc, idField },
  later: { send: documentService.updateDriverDocumentCenterFollowDoc, idField },
  typeField: 'driver_service',
  missing: { title: 'Stop', file: 'Please Select A Document.', reason: 'Please Enter A Reason.' },
};

export const UpdateDriverDocCenterDoc = ({
  route: { params },
}: ScreenProps<typeof screens.updateDriverDocumentCenterDoc>) => (
  <ReplaceForm
    kind={ofDriver}
    isFirst={params.isInitial}
    id={params.driver_document_id}
    type={params.reasonService}
    name={params.name}
  />
);
