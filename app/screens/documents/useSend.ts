import { useState } from 'react';

import { useMessage } from '@/hooks/useMessage';
import { textAbout, useSave } from '@/hooks/useSave';
import { toasting } from '@/platform/toasts';
import { answerOf, refusalText, type OnProgress } from '@/services/api';

type Sending = {
  /** Whose papers they are: said to whoever has left the form. */
  about: string | undefined;
  request: (onProgress: OnProgress) => Promise<unknown>;
  done: string;
  /** Follows when the user has read that it is done. */
  onRead: () => void;
  failed: string;
  /** The same where the server refuses without a reason. */
  refused?: string;
  /** The `keep` of `useSave`. */
  keep: () => void;
};

/** Sends a form with its papers, and says how that went. Draw `messageModal` in the screen. */
export function useSend() {
  const { showMessage, messageModal } = useMessage();
  const { isSaving, save, isUnsent } = useSave();
  const [percent, setPercent] = useState<number>();

  const send = ({ about, request, done, onRead, failed, refused = failed, keep }: Sending) =>
    void save({
      send() {
        setPercent(undefined);
        return request(setPercent);
      },
      // Large papers take a while: whoever went on meanwhile is told as well.
      onSaved: (_, isHere) =>
        isHere ? showMessage('Success', done, onRead) : toasting.showToast(textAbout(about, done, false)),
      onRefused(refusal, isHere) {
        const reason = refusalText(refusal);
        if (isHere) showMessage('Error', reason || (answerOf(refusal) ? refused : failed));
        else toasting.showToast(textAbout(about, [failed, reason].filter(Boolean).join('\n'), false));
      },
      keep,
    });

  return {
    isSending: isSaving,
    /** Goes on from "Uploading...": a scan takes minutes on a weak signal. */
    progress: percent === undefined ? '' : ` ${percent} %`,
    send,
    isUnsent,
    showMessage,
    messageModal,
  };
}
