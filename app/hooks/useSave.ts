import { useEffect, useRef, useState } from 'react';

import { showToast } from '@/platform/toasts';
import { refusalText } from '@/services/api';

import { useRememberAccount } from './whoActs';

type Save<Answer> = {
  send: () => Promise<Answer>;
  /** `isHere`: the form still shows. Only then may it be closed, or lead anywhere. */
  onSaved: (answer: Answer, isHere: boolean) => void;
  /** Says why; the server's words in a toast unless given. */
  onRefused?: (refusal: unknown, isHere: boolean) => void;
  /** Files what was written when it is refused after its form was left: `keepUnsent`, whoever is active by then. */
  keep?: () => void;
};

/** The server’s words, else that it may be tried again. */
export const sayWhy = (refusal: unknown) => showToast(refusalText(refusal) || 'Please try again later');

/** The same for a form that may be left before the answer comes: `failed` says then what it is about. */
export const sayWhyAfter = (failed: string) => (refusal: unknown, isHere: boolean) =>
  isHere ? sayWhy(refusal) : showToast([failed, refusalText(refusal)].filter(Boolean).join('\n'));

/**
 * Sends a record that isn't queued: its form waits for the answer, and keeps its entries when there is none. Several
 * presses are one save.
 */
export function useSave() {
  const [isSaving, setIsSaving] = useState(false);
  const isRunning = useRef(false);
  const isHere = useRef(false);
  const rememberAccount = useRememberAccount();
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  async function save<Answer>({ send, onSaved, onRefused = sayWhy, keep }: Save<Answer>) {
    if (isRunning.current) return;
    const isStillActive = rememberAccount();
    isRunning.current = true;
    setIsSaving(true);
    const end = await send().then(
      answer => () => onSaved(answer, isHere.current),
      (refusal: unknown) => {
        if (!isHere.current) keep?.();
        return () => onRefused(refusal, isHere.current);
      },
    );
    isRunning.current = false;
    setIsSaving(false);
    if (isStillActive()) end();
  }

  return { isSaving, save };
}
