import { useRef } from 'react';

import { answerOf, hasArrived } from '@/services/api';
import { rememberAccount } from '@/store/rememberAccount';
import { actingProfileId } from '@/store/selectors';

/** Clocks of phones differ from the back end's. */
export const clockMs = 5 * 60_000;

/** Forms travel with other line ends, and some texts lose the blanks around them. */
const plain = (text: string | null | undefined) => (text ?? '').replace(/\r\n?/g, '\n').trim();
export const isSameText = (one: string | null | undefined, other: string | null | undefined) =>
  plain(one) === plain(other);

/** A try that nobody has answered: when it began, and what was sent. */
export type LostTry = { at: number; look: string };

type Sending = {
  /** Tells one thing that is sent from another. */
  look: string;
  send: () => Promise<unknown>;
  /** Looks for it at the back end. Only what was made `since` then can have come from here. */
  find: (since: number) => Promise<boolean>;
};

/**
 * Sends what must not arrive twice. On a weak signal an answer gets lost more easily than what was sent: it is looked for
 * before it goes out again. `lost` is a try of an earlier visit, and what to file for the next.
 */
export function useSendOnce(lost?: LostTry) {
  const held = useRef(lost);
  return {
    lostTry: () => held.current,
    async sendOnce({ look, send, find }: Sending): Promise<void> {
      if (held.current?.look !== look) held.current = undefined;
      const isStillActing = rememberAccount(actingProfileId);
      if (held.current && (await hasArrived(find(held.current.at - clockMs)))) return;
      // It would go out in another profile's name.
      if (!isStillActing()) throw undefined;
      const at = Date.now();
      await send().catch((failure: unknown) => {
        if (!answerOf(failure)) held.current ??= { at, look };
        throw failure;
      });
    },
  };
}
