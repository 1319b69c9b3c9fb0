import { startOfDay, subDays } from 'date-fns';

import { readAlertHistory, writeAlertHistory } from '@/store/alertHistory';
import { sameId } from '@/records/common';
import { activeUserId } from '@/store/selectors';
import { store } from '@/store/store';
import { leaveTrace, quietly } from '@/utils/quietly';

const keptDays = 7;
const keptEntries = 100;

/** "Wed Mar 05 2025" */
const today = () => new Date().toDateString();

/** Whether the active user has seen the pop-up of driver cards today. */
export async function wasTachoModalShownToday(): Promise<boolean> {
  const userId = activeUserId(store.getState());
  const entries =
    (await quietly(readAlertHistory(), 'It is not known whether the card pop-up was shown.')) ?? [];
  return entries.some(entry => sameId(entry.userId, userId) && entry.date === today());
}

export async function markTachoModalAsShown(): Promise<void> {
  const userId = activeUserId(store.getState());
  if (!userId) return;
  const oldest = subDays(Date.now(), keptDays);
  try {
    const others = (await readAlertHistory()).filter(
      entry => !sameId(entry.userId, userId) && startOfDay(entry.timestamp) >= oldest,
    );
    const entries = [...others, { userId, date: today(), timestamp: Date.now() }];
    await writeAlertHistory(entries.slice(-keptEntries));
  } catch (failure) {
    leaveTrace('The card pop-up could not be noted as shown.', failure);
  }
}
