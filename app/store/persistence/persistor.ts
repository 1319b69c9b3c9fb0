import type { Store } from '@reduxjs/toolkit';

import { keyValueStorage } from '@/platform/keyValueStorage';
import { secureStorage } from '@/platform/secureStorage';

import { pack, removeUnusedTexts, unpack } from './largeTexts';
import { tokenKeepers, type TokenKeeper } from './tokens';

type Slices = Record<string, unknown>;

/** Changes are gathered for this long before they are written. */
const gatherMs = 1000;

/** Who is signed in is written at once: the app may be closed right after a login. */
const accountSlice = 'auth';

/** The one slice whose record has always stood outside of "root". */
const timerRecord = 'vehicleChecksTimer';
const recordOf = (slice: string) => (slice === timerRecord ? timerRecord : `root/${slice}`);
const keeperOf = (slice: string) => (tokenKeepers as Record<string, TokenKeeper<unknown> | undefined>)[slice];

/**
 * Writes the state to the device as it changes, each slice by itself, and reads it back at the start.
 * A slice that can't be read starts afresh and takes no other with it.
 */
export function createPersistor(store: Store<Slices>, restoreAction: (slices: Slices) => { type: string }) {
  let written: Slices = {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing: Promise<string[]> = Promise.resolve([]);
  const textsOf: Record<string, Set<string>> = {};
  const tokensOf: Record<string, Record<string, string>> = {};

  async function readSlice(slice: string): Promise<unknown> {
    const json = await keyValueStorage.getItem(recordOf(slice));
    if (json === null) return undefined;
    const { value, texts } = await unpack(json);
    textsOf[slice] = texts;
    const keeper = keeperOf(slice);
    return keeper ? keeper.putBack(value) : value;
  }

  async function restore(): Promise<void> {
    const found: Slices = {};
    await Promise.all(
      Object.keys(store.getState()).map(async slice => {
        try {
          const value = await readSlice(slice);
          if (value !== undefined) found[slice] = value;
        } catch (error) {
          console.warn(`The stored ${slice} could not be read and starts afresh.`, error);
        }
      }),
    );
    store.dispatch(restoreAction(found));
    written = { ...store.getState() };
    for (const slice of Object.keys(written)) {
      const keeper = keeperOf(slice);
      if (keeper) tokensOf[slice] = keeper.take(written[slice]).tokens;
    }
    let accounts = store.getState()[accountSlice];
    store.subscribe(() => {
      const haveAccountsChanged = store.getState()[accountSlice] !== accounts;
      accounts = store.getState()[accountSlice];
      if (haveAccountsChanged) void flush();
      else timer ??= setTimeout(flush, gatherMs);
    });
  }

  async function writeTokens(slice: string, tokens: Record<string, string>): Promise<void> {
    const before = tokensOf[slice] ?? {};
    for (const [key, token] of Object.entries(tokens)) {
      if (before[key] !== token) await secureStorage.setItem(key, token);
    }
    for (const key of Object.keys(before)) if (!(key in tokens)) await secureStorage.removeItem(key);
    tokensOf[slice] = tokens;
  }

  async function writeSlice(slice: string, value: unknown): Promise<void> {
    const keeper = keeperOf(slice);
    const { state, tokens } = keeper ? keeper.take(value) : { state: value, tokens: undefined };
    if (tokens) await writeTokens(slice, tokens);
    const { json, texts } = await pack(state);
    await keyValueStorage.setItem(recordOf(slice), json);
    textsOf[slice] = texts;
  }

  async function writeChanges(): Promise<string[]> {
    const state = store.getState();
    const unwritten: string[] = [];
    const textsBefore = Object.values(textsOf).flatMap(texts => [...texts]);
    for (const slice of Object.keys(state)) {
      if (state[slice] === written[slice]) continue;
      try {
        await writeSlice(slice, state[slice]);
        written[slice] = state[slice];
      } catch (error) {
        unwritten.push(slice);
        console.warn(`The ${slice} could not be written; it is tried again with the next change.`, error);
      }
    }
    const used = new Set(Object.values(textsOf).flatMap(texts => [...texts]));
    if (textsBefore.some(id => !used.has(id))) await removeUnusedTexts(used);
    return unwritten;
  }

  /** Writes what has changed since the last write. Resolves with the slices that the device could not take. */
  function flush(): Promise<string[]> {
    clearTimeout(timer);
    timer = undefined;
    writing = writing.then(writeChanges, writeChanges);
    return writing;
  }

  return { restored: restore(), flush };
}
