import type { AppWindowState } from './appWindow';

export type { AppWindowState };

/** A browser has neither splash screen nor fixed orientation. */
export function hideSplash(): void {}
export async function lockPortrait(): Promise<void> {}

/** Browsers have a back button of their own. */
export const leaveByBackButton = () => (): void => undefined;

/** A browser measures texts anew when their font has come. */
export const placesTextsAnew = true;

export const isAppActive = (): boolean => document.visibilityState === 'visible';

/** Never settles: a page goes on behind others, and is stopped at once when it is left for good. */
export const appLeft = () => new Promise<undefined>(() => undefined);

export function followAppState(listener: (state: AppWindowState) => void): () => void {
  const current = (): AppWindowState => (document.visibilityState === 'visible' ? 'active' : 'background');
  let last = current();
  const report = (next: AppWindowState) => {
    if (next === last) return;
    last = next;
    listener(next);
  };
  const follow = () => report(current());
  // When a page is closed or left, this may be the only event.
  const leave = () => report('background');

  document.addEventListener('visibilitychange', follow);
  window.addEventListener('pageshow', follow);
  window.addEventListener('pagehide', leave);
  return () => {
    document.removeEventListener('visibilitychange', follow);
    window.removeEventListener('pageshow', follow);
    window.removeEventListener('pagehide', leave);
  };
}
