import { openRoutes, screens } from '@/navigation';
import { isCheckOpen } from '@/store/openCheck';

/** Nothing is lost when these close: homes, lists and documents. */
const withoutEntries = new Set<string>([
  screens.loader,
  screens.mainStack,
  screens.main.notification,
  screens.InfringmentsListingScreen,
  screens.infringmentsDetailPDFViewer,
  screens.infringmentNotificationPdfViewer,
  screens.infringmentDecisionPDFViewer,
]);

/** Whether a letter lies over a check, a form or a chat: whoever is through with it goes back there. */
export function isOverOpenWork(): boolean {
  const below = openRoutes().slice(0, -1);
  return isCheckOpen() || below.some(({ name }) => !withoutEntries.has(name));
}
