import { refusalText } from './refusals';

const longestLookMs = 10_000;

/** Whether something has arrived although its answer hasn't. Gives up looking after ten seconds. */
export function hasArrived(looking: Promise<boolean>): Promise<boolean> {
  return new Promise(resolve => {
    const timer = setTimeout(resolve, longestLookMs, false);
    void looking
      .catch(() => false)
      .then(resolve)
      .then(() => clearTimeout(timer));
  });
}

/**
 * For signatures and approvals, which the back end takes only once. If the answer to the first try is lost, the next one
 * is refused: so after a failure, `isSigned` is asked whether it is there. Gives the back end's words, if it had any.
 */
export const signOnce = (signing: Promise<unknown>, isSigned: () => Promise<boolean>): Promise<string> =>
  signing.then(
    () => '',
    async (failure: unknown) => {
      if (await hasArrived(isSigned())) return refusalText(failure);
      throw failure;
    },
  );
