import { openPopup } from '@/platform/toasts';

export const tellOfInstantDownload = (isScheduled: boolean) =>
  openPopup(
    isScheduled
      ? { title: 'Success', description: 'Instant Download Scheduled', status: 'success' }
      : { title: 'Error', description: 'Error downloading, please try again', status: 'error' },
  );
