import type { Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';
import { accidentsRoutes } from '@/screens/accidents/routes';
import { accountsRoutes } from '@/screens/accounts/routes';
import { activityChartsRoutes } from '@/screens/activityCharts/routes';
import { assistantRoutes } from '@/screens/assistant/routes';
import { camerasRoutes } from '@/screens/cameras/routes';
import { checksRoutes } from '@/screens/checks/routes';
import { customersRoutes } from '@/screens/customers/routes';
import { defectReportsRoutes } from '@/screens/defectReports/routes';
import { documentsRoutes } from '@/screens/documents/routes';
import { entryRoutes } from '@/screens/entry/routes';
import { fileViewerRoutes } from '@/screens/fileViewer/routes';
import { fleetRoutes } from '@/screens/fleet/routes';
import { fuelRoutes } from '@/screens/fuel/routes';
import { gapReportsRoutes } from '@/screens/gapReports/routes';
import { helpRoutes } from '@/screens/help/routes';
import { identityRoutes } from '@/screens/identity/routes';
import { inductionsRoutes } from '@/screens/inductions/routes';
import { invoicesRoutes } from '@/screens/invoices/routes';
import { lettersRoutes } from '@/screens/letters/routes';
import { motRoutes } from '@/screens/mot/routes';
import { notificationsRoutes } from '@/screens/notifications/routes';
import { offlineRequestsRoutes } from '@/screens/offlineRequests/routes';
import { plannersRoutes } from '@/screens/planners/routes';
import { tachoSchedulesRoutes } from '@/screens/tachoSchedules/routes';
import { trackersRoutes } from '@/screens/trackers/routes';
import { trainingDocumentsRoutes } from '@/screens/trainingDocuments/routes';
import { vehicleSelectionRoutes } from '@/screens/vehicleSelection/routes';
import { wheelsRoutes } from '@/screens/wheels/routes';

import { DrawerNavigator } from './DrawerNavigator';

/** Every route of a signed-in account. */
export const mainRoutes: Routes = {
  [screens.mainStack]: DrawerNavigator,
  ...accidentsRoutes,
  ...accountsRoutes,
  ...activityChartsRoutes,
  ...assistantRoutes,
  ...camerasRoutes,
  ...checksRoutes,
  ...customersRoutes,
  ...defectReportsRoutes,
  ...documentsRoutes,
  ...entryRoutes,
  ...fileViewerRoutes,
  ...fleetRoutes,
  ...fuelRoutes,
  ...gapReportsRoutes,
  ...helpRoutes,
  ...identityRoutes,
  ...inductionsRoutes,
  ...invoicesRoutes,
  ...lettersRoutes,
  ...motRoutes,
  ...notificationsRoutes,
  ...offlineRequestsRoutes,
  ...plannersRoutes,
  ...tachoSchedulesRoutes,
  ...trackersRoutes,
  ...trainingDocumentsRoutes,
  ...vehicleSelectionRoutes,
  ...wheelsRoutes,
};
