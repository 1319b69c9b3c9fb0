import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ReportSubmitStates } from '@/constants/reportSubmitStates';
import { useStableCallback } from '@/hooks/useStableCallback';
import { showAlert } from '@/platform/dialogs';
import { getLatLong, type Position } from '@/platform/location';
import { whyNoPosition } from '@/platform/noPosition';
import { refusalText, type OnProgress } from '@/services/api';
import { rememberAccount } from '@/store/rememberAccount';
import { ReportSubmitConfirmModal } from './ReportSubmitConfirmModal';

/** How long "Report Submitted" shows before the form is left. */
const submittedMs = 2000;

/** The user has chosen not to send. */
const givenUp = Symbol('given up');

const reasonOf = (refusal: unknown) =>
  refusal === undefined
    ? 'No response from server, please check your connection.'
    : refusalText(refusal) || 'The report was not accepted. Please try again.';

export type ConfirmedSubmit = {
  /** What the user declares. Without it, the question is a plain one. */
  confirmText?: string;
  /**
   * Builds the report as it is at this moment, and sends it. Resolves once it is sent or safely queued, with what follows
   * then; rejects with the back end's refusal. Resolves with nothing if the user has to mend something first. `takeBack`
   * is for the queue: it tells whether the form is still there to show a refusal. `onProgress` is for an upload that the
   * user waits for.
   */
  send: (
    takeBack: () => boolean,
    position?: Position,
    onProgress?: OnProgress,
  ) => Promise<(() => void) | undefined>;
  /** Sends without asking first. */
  startsAtOnce?: boolean;
  /** First finds out where the device is, for `send`. Without a position, the user decides whether to go on. */
  seeksPosition?: boolean;
  /** After a refusal the form shows again, not the question. */
  closesOnRefusal?: boolean;
};

/**
 * The last step of every report form: confirm, wait, "Report Submitted", and on. After a refusal, the question shows the
 * back end's words, and the form keeps everything. `confirm` opens it; draw `modal` in the form.
 */
export function useConfirmedSubmit({
  confirmText,
  send,
  startsAtOnce,
  seeksPosition,
  closesOnRefusal,
}: ConfirmedSubmit) {
  const [isVisible, setIsVisible] = useState(false);
  const [currentState, setCurrentState] = useState(ReportSubmitStates.Confirm);
  const [progress, setProgress] = useState(0);
  const [followUp, setFollowUp] = useState<{ run: () => void }>();
  const isFocused = useIsFocused();
  const isInFront = useStableCallback(() => isFocused);
  const isOpen = useRef(false);
  const isRunning = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  function close() {
    setIsVisible(false);
    setCurrentState(ReportSubmitStates.Confirm);
  }

  /** Resolves once the user has chosen to go on without a position; rejects if they cancel. */
  async function goOnWithoutPosition(): Promise<undefined> {
    const why = await whyNoPosition();
    if (!isOpen.current) throw givenUp;
    setIsVisible(false);
    await new Promise<void>((goOn, giveUp) =>
      showAlert('Alert', why, [
        { text: 'Cancel', style: 'cancel', onPress: () => giveUp(givenUp) },
        { text: 'Continue?', onPress: () => goOn() },
      ]),
    );
    setIsVisible(true);
  }

  async function submit() {
    if (isRunning.current) return;
    isRunning.current = true;
    const isStillActive = rememberAccount();
    setIsVisible(true);
    setCurrentState(ReportSubmitStates.Loading);
    setProgress(0);
    try {
      const position = seeksPosition ? await getLatLong().catch(goOnWithoutPosition) : undefined;
      if (seeksPosition && !(isOpen.current && isStillActive())) throw givenUp;
      const run = await send(() => isOpen.current, position, setProgress);
      if (!run) {
        close();
        return;
      }
      setCurrentState(ReportSubmitStates.Submitted);
      setFollowUp({ run });
    } catch (refusal) {
      if (closesOnRefusal || refusal === givenUp) close();
      else setCurrentState(ReportSubmitStates.Confirm);
      if (refusal === givenUp || !isStillActive()) return;
      // Over another screen, "Error" would be taken for one of that.
      const title = isOpen.current && isInFront() ? 'Error' : 'Your report was not submitted';
      showAlert(title, reasonOf(refusal));
    } finally {
      isRunning.current = false;
    }
  }

  const finish = useEffectEvent((run: () => void) => {
    close();
    setFollowUp(undefined);
    run();
  });
  // The form is left only when it is in front: whatever the user has opened meanwhile stays open.
  useEffect(() => {
    if (!followUp || !isFocused) return;
    const timer = setTimeout(() => finish(followUp.run), submittedMs);
    return () => clearTimeout(timer);
  }, [followUp, isFocused]);

  const modal = (
    <ReportSubmitConfirmModal
      // While it waits, the window has no buttons: over another screen it would lock the user out.
      isVisible={isVisible && isFocused}
      setIsVisible={setIsVisible}
      setIsVisibleConfirm={() => void submit()}
      currentState={currentState}
      confirmText={confirmText}
      progress={progress ? `${progress}%` : undefined}
    />
  );
  return { confirm: () => (startsAtOnce ? void submit() : setIsVisible(true)), modal };
}
