import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ReportSubmitConfirmModal } from '@/components/dialogs/ReportSubmitConfirmModal';
import { ReportSubmitStates } from '@/constants/reportSubmitStates';
import { showAlert } from '@/platform/dialogs';
import { refusalText } from '@/services/api';

/** How long "Report Submitted" shows before the form is left. */
const submittedMs = 2000;

export type ConfirmedSubmit = {
  /** What the user declares; a plain question without it. */
  confirmText?: string;
  /**
   * Builds the report as it is at this moment, and sends it. Resolves once it is sent or safely queued, with what
   * follows then; rejects with the back end's refusal. Resolving with nothing means that there was something to mend
   * first. `takeBack` is for the queue: it tells whether the form is still there to show a refusal.
   */
  send: (takeBack: () => boolean) => Promise<(() => void) | undefined>;
  /** A refusal leads back to the form instead of to the question. */
  closesOnRefusal?: boolean;
};

/**
 * The last step of every report form: confirm, wait, "Report Submitted", and on. A refusal leads back to the question, with the
 * back end's words and everything still in the form. `confirm` opens it; draw `modal` in the form.
 */
export function useConfirmedSubmit({ confirmText, send, closesOnRefusal }: ConfirmedSubmit) {
  const [isVisible, setIsVisible] = useState(false);
  const [currentState, setCurrentState] = useState(ReportSubmitStates.Confirm);
  const [followUp, setFollowUp] = useState<{ run: () => void }>();
  const isFocused = useIsFocused();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  function close() {
    setIsVisible(false);
    setCurrentState(ReportSubmitStates.Confirm);
  }

  async function submit() {
    setCurrentState(ReportSubmitStates.Loading);
    try {
      const run = await send(() => isOpen.current);
      if (!run) {
        close();
        return;
      }
      setCurrentState(ReportSubmitStates.Submitted);
      setFollowUp({ run });
    } catch (refusal) {
      if (closesOnRefusal) close();
      else setCurrentState(ReportSubmitStates.Confirm);
      showAlert('Error', refusalText(refusal) || 'The report was not accepted. Please try again.');
    }
  }

  const finish = useEffectEvent((run: () => void) => {
    close();
    setFollowUp(undefined);
    run();
  });
  // What the user has opened meanwhile isn't closed: the form is left when they are back on it.
  useEffect(() => {
    if (!followUp || !isFocused) return;
    const timer = setTimeout(() => finish(followUp.run), submittedMs);
    return () => clearTimeout(timer);
  }, [followUp, isFocused]);

  const modal = (
    <ReportSubmitConfirmModal
      // It has no buttons while it waits: over another screen it would lock the user out.
      isVisible={isVisible && isFocused}
      setIsVisible={setIsVisible}
      setIsVisibleConfirm={() => void submit()}
      currentState={currentState}
      confirmText={confirmText}
    />
  );
  return { confirm: () => setIsVisible(true), modal };
}
