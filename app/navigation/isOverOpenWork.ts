import { isCheckOpen } from '@/store/openCheck';

import { openRoutes } from './navigationRef';
import { screens } from './screens';

/** Screens that can be closed without losing anything: homes, lists and documents. */
const withoutEntries = new Set<string>([
  screens.loader,
  screens.mainStack,
  screens.main.notification,
  screens.InfringmentsListingScreen,
  screens.infringmentsDetailPDFViewer,
  screens.infringmentNotificationPdfViewer,
  screens.infringmentDecisionPDFViewer,
  screens.getUserVehicles,
  screens.signatoryReport.notDefected,
  screens.signatoryReport.openDefeted,
  screens.signatoryReport.closeDefected,
  screens.instantOpenDefectReports,
  screens.instantClosedDefectReports,
]);

/** Whether a notification has opened the screen in front over a check, a form or a chat, to which its user has to get back. */
export function isOverOpenWork(): boolean {
  const below = openRoutes().slice(0, -1);
  return isCheckOpen() || below.some(({ name }) => !withoutEntries.has(name));
}
