import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let holders = 0;
/** A browser grants it late: what ends before that must wait for it, or it would stay. */
let lastChange: Promise<unknown> = Promise.resolve();

const change = (turn: () => Promise<void>) => {
  // Some browsers can't, and a phone has no window for it while the app is closed.
  lastChange = lastChange.then(turn).catch(() => undefined);
};

/** Keeps the phone from locking itself until what it gives is called, and then for as long as somebody else needs it. */
export function stayAwake(): () => void {
  holders += 1;
  if (holders === 1) change(() => activateKeepAwakeAsync());
  return () => {
    holders -= 1;
    if (!holders) change(() => deactivateKeepAwake());
  };
}
