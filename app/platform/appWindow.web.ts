import type { AppWindowState } from './appWindow';

export type { AppWindowState };

/** The browser shows no splash screen and turns no page. */
export function hideSplash(): void {}
export async function lockPortrait(): Promise<void> {}

/** Browsers have a back button of their own. */
export const leaveByBackButton = () => (): void => undefined;

export const isAppActive = (): boolean => document.visibilityState === 'visible';

/** A page goes on behind others, and what leaves it for good stops it at once. */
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
  // A page that is closed or left may say only this.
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
