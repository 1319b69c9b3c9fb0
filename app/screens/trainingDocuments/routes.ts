import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { TbtDetailScreen } from './TbtDetailScreen';
import { TbtArchiveScreen, TbtToReadScreen } from './TbtToReadReport';
import { TrainingDocumentSelection } from './TrainingDocumentSelection';

export const trainingDocumentsRoutes: Routes = {
  [screens.tbtDocuments.trainingDocumentSelection]: recordScreen(() => TrainingDocumentSelection),
  [screens.tbtDocuments.toReadTbtReport]: recordScreen(() => TbtToReadScreen),
  [screens.tbtDocuments.archiveTbtReport]: recordScreen(() => TbtArchiveScreen),
  [screens.tbtDetailScreen]: recordScreen(
    () => TbtDetailScreen,
    ({ item }) => [item?.document_id, item?.user_id].join(),
  ),
};
