import { textAbout } from '@/hooks/useSave';
import { openPopup } from '@/platform/toasts';

/** `isInFront` is that of `useSave`. */
export const tellOfInstantDownload = (isScheduled: boolean, isInFront: boolean) =>
  openPopup({
    ...(isScheduled ? { title: 'Success', status: 'success' } : { title: 'Error', status: 'error' }),
    description: textAbout(
      'Tachograph',
      isScheduled ? 'Instant Download Scheduled' : 'Error downloading, please try again',
      isInFront,
    ),
  });
