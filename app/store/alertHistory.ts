import { keyValueStorage } from '@/platform/keyValueStorage';

import { sameId, type Id } from '@/records/common';

/** The day on which a user last saw the tacho-card pop-up. */
export type TachoModalShownEntry = { userId: number; date: string; timestamp: number };

const key = 'tachoModalLastShown';

export async function readAlertHistory(): Promise<TachoModalShownEntry[]> {
  const stored = await keyValueStorage.getItem(key);
  try {
    const entries: unknown = JSON.parse(stored ?? '[]');
    return Array.isArray(entries) ? entries : [];
  } catch {
    return [];
  }
}

export const writeAlertHistory = (entries: TachoModalShownEntry[]) =>
  keyValueStorage.setItem(key, JSON.stringify(entries));

export async function forgetAlertsOf(userId: Id): Promise<void> {
  const entries = await readAlertHistory();
  await writeAlertHistory(entries.filter(entry => !sameId(entry.userId, userId)));
}
