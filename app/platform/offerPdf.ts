import { showAlert } from './dialogs';
import { openFile, saveHtmlAsPdf } from './downloads';

/**
 * Saves a page as a PDF and asks whether to look at it now, unless another account is active by then. Fails when it can't
 * be written.
 */
export async function offerPdf(name: string, html: string, isStillActive: () => boolean): Promise<void> {
  const path = await saveHtmlAsPdf(name, html);
  if (!isStillActive()) return;
  showAlert(
    'File Downloaded',
    'Do you want to open the file?',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Open File', onPress: () => void openFile(path) },
    ],
    { cancelable: true },
  );
}
