import { useContext, useEffect, useRef, useState } from 'react';

import { ScreenInFront } from '@/platform/screenWindows';
import { toasting } from '@/platform/toasts';
import { refusalText } from '@/services/api';

import { tellOfLateSave } from './useOnReturn';
import { useRememberAccount } from './whoActs';

type Save<Answer> = {
  send: () => Promise<Answer>;
  /** Only asks for something: no list shows it. */
  isQuestion?: boolean;
  /**
   * `isHere`: the form still shows. Only then may it be closed, or lead anywhere. `isInFront`: nothing lies over it
   * either. Otherwise a message has to say what it is about: `textAbout`.
   */
  onSaved: (answer: Answer, isHere: boolean, isInFront: boolean) => void;
  /** Says why; the server's words in a toast unless given. */
  onRefused?: (refusal: unknown, isHere: boolean, isInFront: boolean) => void;
  /** Files what was written when it is refused and its form is left, or about to close: `keepUnsent`, whoever is active by then. */
  keep?: () => void;
};

/** What is said of a save: over anything else than its form, it begins with the driver, the talk, the record it is about. */
export const textAbout = <Text extends string | undefined>(
  subject: string | undefined,
  text: Text,
  isInFront: boolean,
): Text | string => (isInFront || !subject || !text ? text : `${subject}: ${text}`);

/** The server’s words, else that it may be tried again. */
export const sayWhy = (refusal: unknown) =>
  toasting.showToast(refusalText(refusal) || 'Please try again later');

/** The same for a form that may be left, or covered, before the answer comes: `failed` says then what it is about. */
export const sayWhyAfter = (failed: string) => (refusal: unknown, _isHere: boolean, isInFront: boolean) =>
  isInFront ? sayWhy(refusal) : toasting.showToast([failed, refusalText(refusal)].filter(Boolean).join('\n'));

/**
 * Sends a record that isn't queued: its form waits for the answer, and keeps its entries when there is none. Several
 * presses are one save.
 */
export function useSave() {
  const [isSaving, setIsSaving] = useState(false);
  const isRunning = useRef(false);
  const isSaved = useRef(false);
  const isHere = useRef(false);
  const isInFront = useRef(false);
  const isScreenInFront = useContext(ScreenInFront);
  const rememberAccount = useRememberAccount();
  useEffect(() => {
    isInFront.current = isScreenInFront;
    return () => {
      isInFront.current = false;
    };
  }, [isScreenInFront]);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  async function save<Answer>({ send, isQuestion, onSaved, onRefused = sayWhy, keep }: Save<Answer>) {
    if (isRunning.current) return;
    const isStillActive = rememberAccount();
    isRunning.current = true;
    setIsSaving(true);
    const end = await send().then(
      answer => {
        isSaved.current = true;
        return () => {
          if (!isQuestion && !isInFront.current) tellOfLateSave();
          onSaved(answer, isHere.current, isInFront.current);
        };
      },
      (refusal: unknown) => {
        // A refused token signs its account out, and closes the form a moment later.
        if (!isHere.current || !isStillActive()) keep?.();
        return () => onRefused(refusal, isHere.current, isInFront.current);
      },
    );
    isRunning.current = false;
    setIsSaving(false);
    if (isStillActive()) end();
  }

  return {
    isSaving,
    save,
    /** What was entered is neither saved nor on its way: leaving would lose it. */
    isUnsent: () => !isRunning.current && !isSaved.current,
  };
}
