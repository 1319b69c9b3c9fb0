import { resetTo, screens, type ScreenProps } from '@/navigation';
import { documentService } from '@/services/documentService';

import type { Item } from '../centres/centre';
import { CheckForm } from '../checkForm/CheckForm';
import { pmiSectionFields } from '../checkForm/pmiFields';

const ofVehicle = {
  fields: pmiSectionFields,
  isTrailer: false,
  upload: documentService.postPMIDocumentCenter,
  update: documentService.updatePMIDataFromId,
  openCentre: ({ id, name }: Item) =>
    resetTo(screens.mainStack, [
      screens.documentCenter,
      { vehicleId: id, vehicleNumber: name, selectedEventType: 'PMI' },
    ]),
};

export const PMIFormDocumentCenter = ({
  route: { params },
}: ScreenProps<typeof screens.pmiFormDocumentCenter>) => <CheckForm kind={ofVehicle} {...params} />;
