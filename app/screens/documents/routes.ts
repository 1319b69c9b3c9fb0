import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DocumentCenterScreen } from './DocumentCenterScreen';
import { DriverDocumentCenter } from './DriverDocumentCenter';
import { TrailerDocumentCenter } from './TrailerDocumentCenter';

const ofItem = ({ vehicleId }: { vehicleId?: unknown }) => vehicleId;

export const documentsRoutes: Routes = {
  [screens.documentCenter]: recordScreen(() => DocumentCenterScreen, ofItem),
  [screens.trailerDocumentCenter]: recordScreen(() => TrailerDocumentCenter, ofItem),
  [screens.driverDocumentCenter]: recordScreen(() => DriverDocumentCenter, ofItem),
};
