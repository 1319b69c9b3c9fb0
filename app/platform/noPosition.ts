import { isLocationOff } from './location';

/** Tells the user why there is no position. The settings are named only if they can help. */
export const whyNoPosition = async (): Promise<string> =>
  (await isLocationOff().catch(() => false))
    ? 'Location permission is not granted. Please allow it from settings.'
    : 'Your position could not be found.';
