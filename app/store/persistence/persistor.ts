import type { Store } from '@reduxjs/toolkit';

import { keyValueStorage } from '@/platform/keyValueStorage';
import { secureStorage } from '@/platform/secureStorage';
import { leaveTrace } from '@/utils/quietly';

import { removeUnusedTexts } from './largeTexts';
import { sliceRecords, textsOf, type Members, type PackedSlice } from './sliceRecords';
import { tokenKeepers, type TokenKeeper } from './tokens';

type Slices = Record<string, Members>;

/** Changes are gathered for this long before they are written. */
const gatherMs = 1000;

/** What tells who is signed in. A change of it is written at once: the app may be closed right after a login. */
const signIns = ({ auth, social }: Slices) => [auth, social?.socialAuth, social?.loggedInAuth];

/**
 * `app` holds the queued reports, the other two the checks and readings. A check that counts as submitted while its report
 * isn't in the queue would be lost at the next start: so on a full phone the queue goes first, and the others only after it.
 */
const [queue, work] = ['app', ['unfinished', 'vehicleChecks']];
const isWork = (slice: string) => work.includes(slice);

const keeperOf = (slice: string) => (tokenKeepers as Record<string, TokenKeeper<Members> | undefined>)[slice];

/**
 * Writes the state to the device as it changes, each slice by itself, and reads it back at the start.
 * A slice that can't be read starts afresh and takes no other with it.
 */
export function createPersistor(store: Store<Slices>, restoreAction: (slices: Slices) => { type: string }) {
  const initial = store.getState();
  const records = Object.fromEntries(Object.keys(initial).map(slice => [slice, sliceRecords(slice)]));
  /** What the secure store holds, by slice. */
  const tokensOf: Record<string, Record<string, string>> = {};
  let written: Slices = {};
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function restoreSlice(slice: string): Promise<Members | undefined> {
    const found = await records[slice].restore();
    if (!found) return undefined;
    // An update of the app may have brought fields that the stored slice doesn't have.
    const members = { ...initial[slice], ...found };
    return keeperOf(slice)?.putBack(members) ?? members;
  }

  async function restore(): Promise<void> {
    const found: Slices = {};
    await Promise.all(
      Object.keys(initial).map(async slice => {
        try {
          const members = await restoreSlice(slice);
          if (members) found[slice] = members;
        } catch (error) {
          leaveTrace(`The stored ${slice} could not be read and starts afresh.`, error);
        }
      }),
    );
    store.dispatch(restoreAction(found));
    // Whatever the restore has changed or dropped is still to be written.
    written = { ...store.getState(), ...found };
    for (const slice of Object.keys(written)) {
      const keeper = keeperOf(slice);
      if (keeper) tokensOf[slice] = keeper.take(written[slice]).tokens;
    }
    let held = signIns(store.getState());
    store.subscribe(() => {
      const present = signIns(store.getState());
      const haveChanged = present.some((signIn, i) => signIn !== held[i]);
      held = present;
      if (haveChanged) void flush();
      else timer ??= setTimeout(flush, gatherMs);
    });
  }

  /** Runs before the accounts' record is written: an account without its token would be lost. */
  async function fileTokens(slice: string, tokens: Record<string, string>): Promise<void> {
    const held = (tokensOf[slice] ??= {});
    for (const [key, token] of Object.entries(tokens)) {
      if (held[key] === token) continue;
      await secureStorage.setItem(key, token);
      held[key] = token;
    }
  }

  /** Runs after the accounts' record is written: whoever has left must not come back because a token can't be deleted. */
  async function removeTokens(slice: string, tokens: Record<string, string>): Promise<void> {
    const held = tokensOf[slice] ?? {};
    for (const key of Object.keys(held).filter(name => !(name in tokens))) {
      await secureStorage.removeItem(key);
      delete held[key];
    }
  }

  async function packSlice(slice: string, members: Members): Promise<PackedSlice> {
    const taken = keeperOf(slice)?.take(members);
    if (taken) await fileTokens(slice, taken.tokens);
    return records[slice].pack(members, taken?.state ?? members);
  }

  /** Never fails: by then the changes themselves are written. */
  async function tidyUp(slices: string[], leftRecords: string[], texts: string[]): Promise<void> {
    try {
      for (const slice of slices) {
        const keeper = keeperOf(slice);
        if (keeper) await removeTokens(slice, keeper.take(written[slice]).tokens);
      }
      for (const key of leftRecords) await keyValueStorage.removeItem(key);
      const used = new Set(textsInUse());
      if (texts.some(id => !used.has(id))) await removeUnusedTexts(used);
    } catch (error) {
      leaveTrace('What is no longer needed could not be removed.', error);
    }
  }

  const textsInUse = () => Object.values(records).flatMap(record => record.textsInUse());

  async function writeChanges(): Promise<string[]> {
    const state = store.getState();
    const textsBefore = textsInUse();
    const packed: Record<string, PackedSlice> = {};
    const unwritten: string[] = [];
    const giveUp = (slice: string, error: unknown) => {
      unwritten.push(slice);
      leaveTrace(`The ${slice} could not be written; it is tried again with the next change.`, error);
    };

    for (const slice of Object.keys(state).filter(name => state[name] !== written[name])) {
      try {
        packed[slice] = await packSlice(slice, state[slice]);
      } catch (error) {
        giveUp(slice, error);
      }
    }
    const leftRecords: string[] = [];
    const write = async (slices: string[]) => {
      const isHalf = [queue, ...work].some(slice => unwritten.includes(slice));
      if (isHalf && slices.some(isWork)) throw new Error('What belongs to it could not be written.');
      await keyValueStorage.setItems(slices.flatMap(slice => packed[slice].records));
      for (const slice of slices) {
        written[slice] = state[slice];
        leftRecords.push(...records[slice].settle(packed[slice]));
      }
    };
    const slices = Object.keys(packed);
    if (slices.length === 0) return unwritten;
    try {
      // What changed together is written together: a report in the queue, and its check as submitted.
      await write(slices);
    } catch {
      // A full phone may still have room for some of the slices.
      const parts = slices.filter(slice => !isWork(slice)).map(slice => [slice]);
      if (slices.some(isWork)) parts.push(slices.filter(isWork));
      for (const part of parts) await write(part).catch(error => part.forEach(slice => giveUp(slice, error)));
    }
    await tidyUp(
      slices.filter(slice => !unwritten.includes(slice)),
      leftRecords,
      [...textsBefore, ...Object.values(packed).flatMap(textsOf)],
    );
    return unwritten;
  }

  const restored = restore();
  /** Nothing is written before the restore is through: it would overwrite what is still to be read. */
  let writing: Promise<unknown> = restored;

  /** Writes what has changed since the last write. Resolves with the slices that the device could not take. */
  function flush(): Promise<string[]> {
    clearTimeout(timer);
    timer = undefined;
    const write = writing.then(writeChanges);
    writing = write;
    return write;
  }

  /**
   * `written` gives the state as it is stored on the device. The app may hold newer changes, or some that found no room
   * there.
   */
  return { restored, flush, written: () => written };
}
