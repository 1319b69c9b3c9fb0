import { lazyScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { FileViewerScreen } from './FileViewerScreen';

export const fileViewerRoutes: Routes = {
  [screens.fileViewer]: lazyScreen(() => FileViewerScreen),
};
