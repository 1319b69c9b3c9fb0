import { isLocationOff } from './location';

/** Why there is no position, for the user. Only where location is off can the settings help. */
export const whyNoPosition = async (): Promise<string> =>
  (await isLocationOff().catch(() => false))
    ? 'Location permission is not granted. Please allow it from settings.'
    : 'Your position could not be found.';
