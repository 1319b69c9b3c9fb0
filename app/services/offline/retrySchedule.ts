const minute = 60000;
const pauses = [2, 5, 10, 20, 30].map(minutes => minutes * minute);

let timer: ReturnType<typeof setTimeout> | undefined;
let tries = 0;

/** Tries again some minutes from now, with growing pauses, until nothing is left to try. */
export function retrySoon(retry: () => void, isNeeded: () => boolean): void {
  if (timer) return;
  timer = setTimeout(
    () => {
      timer = undefined;
      if (!isNeeded()) {
        tries = 0;
        return;
      }
      tries += 1;
      retry();
      retrySoon(retry, isNeeded);
    },
    pauses[Math.min(tries, pauses.length - 1)],
  );
}
