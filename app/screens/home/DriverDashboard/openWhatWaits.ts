import { navigate, screens } from '@/navigation';
import { activeUser } from '@/store/selectors';
import { store } from '@/store/store';

/** What comes before anything else: a check that was left open, or a letter from the company. */
export function openWhatWaits(): void {
  const state = store.getState();
  const user = activeUser(state);
  if (!state.vehicleChecks.isReportFormCompleted) return navigate(screens.main.driverChecks.reportForm);
  if (!user || user.term_condition) return;

  const { notification_letter: notification, infringements_letter: infringements } = user;
  if (notification?.document_url)
    return navigate(screens.notificationLetter, {
      url: notification.document_url,
      id: notification.id,
      allow_reject_again: user.notification_letter_reject,
    });
  if (infringements?.driver_infringements?.length || infringements?.document_url)
    navigate(screens.infringments, {
      url: infringements.pushed_type === 'manual' ? infringements.document_url : null,
      id: infringements.id,
    });
}
