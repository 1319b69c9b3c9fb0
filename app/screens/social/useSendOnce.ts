import { useRef } from 'react';

import { answerOf, hasArrived } from '@/services/api';
import { rememberAccount } from '@/store/rememberAccount';
import { actingProfileId } from '@/store/selectors';

/** By how much a phone's clock may differ from the back end's. */
export const clockMs = 5 * 60_000;

/** The back end changes line breaks, and cuts the blanks around some texts. */
const plain = (text: string | null | undefined) => (text ?? '').replace(/\r\n?/g, '\n').trim();
export const isSameText = (one: string | null | undefined, other: string | null | undefined) =>
  plain(one) === plain(other);

/** A try that got no answer: when it began, and what was sent, as text. */
export type LostTry = { at: number; look: string };

type Sending = {
  /** Tells what is sent from anything else, as text. */
  look: string;
  send: () => Promise<unknown>;
  /** Looks at the back end whether it has arrived. Whatever was made before `since` doesn't count. */
  find: (since: number) => Promise<boolean>;
};

/**
 * Sends what must not arrive twice. An answer gets lost more easily than what was sent: so after a try without an answer,
 * `find` looks for it before it is sent again. `lost` is such a try of an earlier visit; `lostTry` gives the present one,
 * for the next visit.
 */
export function useSendOnce(lost?: LostTry) {
  const held = useRef(lost);
  return {
    lostTry: () => held.current,
    async sendOnce({ look, send, find }: Sending): Promise<void> {
      if (held.current?.look !== look) held.current = undefined;
      const isStillActing = rememberAccount(actingProfileId);
      if (!held.current || !(await hasArrived(find(held.current.at - clockMs)))) {
        // Another profile acts by now: this would be sent in its name.
        if (!isStillActing()) throw undefined;
        const at = Date.now();
        await send().catch((failure: unknown) => {
          if (!answerOf(failure)) held.current ??= { at, look };
          throw failure;
        });
      }
      // The same text may be written again.
      held.current = undefined;
    },
  };
}
