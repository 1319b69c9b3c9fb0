import * as Application from 'expo-application';
import { Platform } from 'react-native';

import { appConstants } from '@/constants/appConstants';
import { isOlderVersion } from '@/utils/versions';
import { withinTime } from '@/utils/withinTime';

export type StoreVersion = {
  /** The installed app is older than the one in the store. */
  isNeeded: boolean;
  /** The store's version. */
  currentVersion?: string;
  storeUrl: string;
};

type LookUpAnswer = { results?: { version?: string; trackViewUrl?: string }[] };

/** The app's first screen waits for the answer of the store. */
const longestWaitMs = 5000;

let asked: Promise<StoreVersion | undefined> | undefined;

/** Asks once a run whether the store has a newer app. Without an answer in time there is no result. */
export const checkStoreVersion = (): Promise<StoreVersion | undefined> => (asked ??= lookUpVersion());

async function lookUpVersion(): Promise<StoreVersion | undefined> {
  const address = Platform.OS === 'ios' ? appConstants.iosVersionLookUp : appConstants.androidVersionLookUp;
  if (!address) return { isNeeded: false, storeUrl: '' };

  const ask = async (signal: AbortSignal): Promise<LookUpAnswer> => (await fetch(address, { signal })).json();
  try {
    const answer = await withinTime(longestWaitMs, ask);
    const { version, trackViewUrl = '' } = answer.results?.[0] ?? {};
    if (!version) return undefined;
    const installed = Application.nativeApplicationVersion ?? appConstants.version;
    return { isNeeded: isOlderVersion(installed, version), currentVersion: version, storeUrl: trackViewUrl };
  } catch {
    return undefined;
  }
}
