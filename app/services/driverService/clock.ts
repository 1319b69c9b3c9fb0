import { toasting } from '@/platform/toasts';
import { rememberAccount } from '@/store/rememberAccount';

import { answerOf, call, isAccepted, refusalText, type ApiEnvelope } from '../api';

/** A refusal with `success` set means that the driver is clocked in already: the clock starts all the same. */
export type ClockAnswer = ApiEnvelope & { success?: boolean };

/**
 * Clocks a driver in or out and tells them how that went, unless somebody else is signed in by then. Rejects with the
 * server's answer if there is one.
 */
export async function clock(
  path: string,
  body: Record<string, unknown>,
  texts: { done: string; failed: string },
): Promise<ClockAnswer> {
  const isStillActive = rememberAccount();
  const tell = (text: string) => isStillActive() && toasting.showToast(text);
  try {
    const answer = await call<ClockAnswer>({
      path,
      body,
      accept: 'http',
      check: answer => isAccepted(answer) && answer.success !== false,
    });
    tell(answer.message || texts.done);
    return answer;
  } catch (failure) {
    const refusal = answerOf(failure)?.data ?? failure;
    tell(refusalText(refusal) || texts.failed);
    throw refusal;
  }
}
