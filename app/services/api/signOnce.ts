import { refusalText } from './refusals';

const longestLookMs = 10_000;

/** Whether something has arrived all the same. Nobody waits long for that. */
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
 * Signs what can be signed once. An answer gets lost more easily than a signature: then it seems unsigned, and the next try
 * is refused. So a failure counts only where `isSigned` doesn't say otherwise. Gives what the back end had to say.
 */
export const signOnce = (signing: Promise<unknown>, isSigned: () => Promise<boolean>): Promise<string> =>
  signing.then(
    () => '',
    async (failure: unknown) => {
      if (await hasArrived(isSigned())) return refusalText(failure);
      throw failure;
    },
  );
