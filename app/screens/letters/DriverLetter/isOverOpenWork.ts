import { openRoutes, screens } from '@/navigation';
import { isCheckOpen } from '@/store/openCheck';

/** Screens that can be closed without losing anything: homes, lists and documents. */
const withoutEntries = new Set<string>([
  screens.loader,
  screens.mainStack,
  screens.main.notification,
  screens.InfringmentsListingScreen,
  screens.infringmentsDetailPDFViewer,
  screens.infringmentNotificationPdfViewer,
  screens.infringmentDecisionPDFViewer,
]);

/** Whether the letter has opened over a check, a form or a chat, to which the driver has to get back. */
export function isOverOpenWork(): boolean {
  const below = openRoutes().slice(0, -1);
  return isCheckOpen() || below.some(({ name }) => !withoutEntries.has(name));
}
