import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let holders = 0;
/**
 * Changes follow one another: a browser keeps the screen on only after a while, and turning that off earlier would do
 * nothing.
 */
let lastChange: Promise<unknown> = Promise.resolve();

const change = (turn: () => Promise<void>) => {
  // Fails in some browsers, and on a phone while the app is closed: the screen then goes off as usual.
  lastChange = lastChange.then(turn).catch(() => undefined);
};

/** Keeps the screen on until the function that this gives is called, and as long as others need it, too. */
export function stayAwake(): () => void {
  holders += 1;
  if (holders === 1) change(() => activateKeepAwakeAsync());
  return () => {
    holders -= 1;
    if (!holders) change(() => deactivateKeepAwake());
  };
}
