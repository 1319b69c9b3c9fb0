import { useState } from 'react';

import { useMessage } from '@/components/dialogs/useMessage';
import { textAbout, useSave } from '@/hooks/useSave';
import { toasting } from '@/platform/toasts';
import { answerOf, refusalText, type OnProgress } from '@/services/api';

type Sending = {
  /** Name of the vehicle, trailer or driver, for a message to somebody who has left the form. */
  about: string | undefined;
  request: (onProgress: OnProgress) => Promise<unknown>;
  done: string;
  /** Called when the user has closed the message about the success. */
  onRead: () => void;
  failed: string;
  /** The message if the server refuses without a reason. */
  refused?: string;
  /** For the `keep` of `useSave`. */
  keep: () => void;
};

/** Sends a form with its files, and says how that went. Draw `messageModal` in the screen. */
export function usePaperUpload(doing = 'Uploading...') {
  const { showMessage, messageModal } = useMessage();
  const { isSaving, save, isUnsent } = useSave();
  const [percent, setPercent] = useState<number>();

  const send = ({ about, request, done, onRead, failed, refused = failed, keep }: Sending) =>
    void save({
      send() {
        setPercent(undefined);
        return request(setPercent);
      },
      // Large files take a while: the user may have left the form.
      onSaved: (_, { isHere }) =>
        isHere ? showMessage('Success', done, onRead) : toasting.showToast(textAbout(about, done, false)),
      onRefused(refusal, { isHere }) {
        const reason = refusalText(refusal);
        if (isHere) showMessage('Error', reason || (answerOf(refusal) ? refused : failed));
        else toasting.showToast(textAbout(about, [failed, reason].filter(Boolean).join('\n'), false));
      },
      keep,
    });

  return {
    isSending: isSaving,
    /** "Uploading... 40 %": on a weak signal, a scan takes minutes. */
    progress: isSaving
      ? [doing, percent !== undefined && `${percent} %`].filter(Boolean).join(' ')
      : undefined,
    send,
    isUnsent,
    showMessage,
    messageModal,
  };
}
