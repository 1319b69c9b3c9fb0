import { toasting } from './toasts';

/** For a file that the user has asked for: tells them if it can't be had. */
export const sayIfDownloadFails = (download: Promise<void>): Promise<void> =>
  download.catch(() => toasting.showToast('Download failed. Please try again.'));
