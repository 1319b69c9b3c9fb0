import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';

import { isOpenRoute } from '@/navigation';
import { ScreenInFront, WindowShown } from '@/platform/screenWindows';
import { dismissAllToasts, toasting } from '@/platform/toasts';
import { refusalText } from '@/services/api';

import { tellOfLateSave } from './useOnReturn';
import { useRememberAccount } from './whoActs';

/** Where the user is when the answer comes. */
export type UserPlace = {
  /** The form is still open; only then may it be closed, or lead anywhere. */
  isHere: boolean;
  /** Nothing lies over the form. Otherwise a message has to say what it is about: see `textAbout`. */
  isInFront: boolean;
};

type Save<Answer> = {
  send: () => Promise<Answer>;
  /** Nothing is saved, so no list has to load again, and what was said last still holds. */
  isQuestion?: boolean;
  onSaved: (answer: Answer, user: UserPlace) => void;
  /** Tells the user why. By default, a toast shows the server's words. */
  onRefused?: (refusal: unknown, user: UserPlace) => void;
  /**
   * Files what was written if the save is refused after the form was left, or when it is about to close. Usually
   * `keepUnsent`.
   */
  keep?: () => void;
};

/**
 * The text about a save. If something else is in front by then, it begins with the name of the record: a driver, a toolbox
 * talk.
 */
export const textAbout = <Text extends string | undefined>(
  subject: string | undefined,
  text: Text,
  isInFront: boolean,
): Text | string => (isInFront || !subject || !text ? text : `${subject}: ${text}`);

/** Shows the server's words, or that the user may try again. */
export const sayWhy = (refusal: unknown) =>
  toasting.showToast(refusalText(refusal) || 'Please try again later');

/**
 * `sayWhy` for a form that may be left or covered before the answer comes: then `failed` says what the message is about.
 */
export const sayWhyAfter = (failed: string) => (refusal: unknown, user: UserPlace) =>
  user.isInFront
    ? sayWhy(refusal)
    : toasting.showToast([failed, refusalText(refusal)].filter(Boolean).join('\n'));

/**
 * Sends a record that isn't queued: the form waits for the answer, and keeps its entries if none comes. Several presses
 * are one save. It takes away what was said about the last try, so a warning that goes with it is shown in `send`.
 */
export function useSave() {
  const [isSaving, setIsSaving] = useState(false);
  const isRunning = useRef(false);
  const isSaved = useRef(false);
  const drawn = useRef<UserPlace>({ isHere: false, isInFront: false });
  const isScreenInFront = useContext(ScreenInFront);
  const isWindowShown = useContext(WindowShown);
  const route = useContext(NavigationRouteContext);
  const rememberAccount = useRememberAccount();
  useEffect(() => {
    drawn.current = { isHere: isWindowShown, isInFront: isScreenInFront };
    return () => {
      drawn.current = { isHere: false, isInFront: false };
    };
  }, [isScreenInFront, isWindowShown]);

  /** A form that was closed stays mounted while it slides away: by then, the user has left it. */
  function userPlace(): UserPlace {
    const isHere = drawn.current.isHere && (!route || isOpenRoute(route.key));
    return { isHere, isInFront: isHere && drawn.current.isInFront };
  }

  async function save<Answer>({ send, isQuestion, onSaved, onRefused = sayWhy, keep }: Save<Answer>) {
    if (isRunning.current) return;
    const isStillActive = rememberAccount();
    isRunning.current = true;
    setIsSaving(true);
    if (!isQuestion) dismissAllToasts();
    const end = await send().then(
      answer => {
        isSaved.current = true;
        return () => onSaved(answer, userPlace());
      },
      (refusal: unknown) => {
        // A refused token signs the account out, which closes the form a moment later.
        if (!userPlace().isHere || !isStillActive()) keep?.();
        return () => onRefused(refusal, userPlace());
      },
    );
    isRunning.current = false;
    setIsSaving(false);
    if (!isStillActive()) return;
    // Also after a failure: it may be saved, and only the answer was lost.
    if (!isQuestion && !userPlace().isInFront) tellOfLateSave();
    end();
  }

  return {
    isSaving,
    save,
    /** Whether leaving would lose something: nothing was saved, and nothing is on its way. */
    isUnsent: () => !isRunning.current && !isSaved.current,
  };
}
