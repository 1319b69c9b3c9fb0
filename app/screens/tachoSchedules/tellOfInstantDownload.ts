import { textAbout } from '@/hooks/useSave';
import { openPopup } from '@/platform/toasts';

/** Says whether an instant download was ordered. For `isInFront`, see `useSave`. */
export const tellOfInstantDownload = (isScheduled: boolean, isInFront: boolean) =>
  openPopup({
    ...(isScheduled ? { title: 'Success', status: 'success' } : { title: 'Error', status: 'error' }),
    description: textAbout(
      'Tachograph',
      isScheduled ? 'Instant Download Scheduled' : 'Error downloading, please try again',
      isInFront,
    ),
  });
