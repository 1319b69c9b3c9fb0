import { navigationRef, screens } from '@/navigation';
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
  if (isCheckOpen()) return true;
  const below = navigationRef.isReady() ? (navigationRef.getRootState()?.routes.slice(0, -1) ?? []) : [];
  return below.some(({ name }) => !withoutEntries.has(name));
}
