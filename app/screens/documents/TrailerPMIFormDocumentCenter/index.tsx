import { resetTo, screens, type ScreenProps } from '@/navigation';
import { documentService } from '@/services/documentService';

import type { Item } from '../centres/centre';
import { CheckForm } from '../checkForm/CheckForm';
import { trailerPmiSectionFields } from '../checkForm/pmiFields';

const ofTrailer = {
  fields: trailerPmiSectionFields,
  isTrailer: true,
  upload: documentService.postUploadTrailerDocumentCenter,
  update: documentService.updateTrailerPMIDataFromId,
  openCentre: ({ id, name }: Item) =>
    resetTo(screens.mainStack, [
      screens.trailerDocumentCenter,
      { vehicleId: id, vehicleNumber: name, selectedEventType: 'PMI' },
    ]),
};

export const TrailerPMIFormDocumentCenter = ({
  route: { params },
}: ScreenProps<typeof screens.trailerPMIDocumentCenter>) => <CheckForm kind={ofTrailer} {...params} />;
