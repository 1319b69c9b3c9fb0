import type { ScreenProps, screens } from '@/navigation';
import { documentService } from '@/services/documentService';

import { ReplaceForm, type ReplacementKind } from '../replace/ReplaceForm';

const ofVehicle: ReplacementKind = {
  first: { send: documentService.updateInitialDocCenterDoc, idField: 'vehicle_id' },
  later: { send: documentService.updateDocumentCenterDoc, idField: 'vehicel_document_id' },
  typeField: 'reasonService',
  missing: {
    title: 'Validation',
    file: 'Please select document.',
    reason: 'Please enter a reason.',
  },
};

export const UpdateDocumentCenterDocScreen = ({
  route: { params },
}: ScreenProps<typeof screens.updateDocumentCenterDoc>) => (
  <ReplaceForm
    kind={ofVehicle}
    isFirst={params.isInitial}
    id={params.isInitial ? params.vehicleId : params.vehicel_document_id}
    type={params.reasonService}
    name={params.name}
  />
);
