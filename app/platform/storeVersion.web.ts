import type { StoreVersion } from './storeVersion';

export type { StoreVersion };

/** A browser always loads the newest app. */
export const checkStoreVersion = async (): Promise<StoreVersion | undefined> => ({
  isNeeded: false,
  storeUrl: '',
});
