/** Only what measures nothing has to be asked: that would cost long lists most of their time. */
const isLaidOut = ({ target, contentRect: { width, height } }: ResizeObserverEntry) =>
  width > 0 || height > 0 || target.getClientRects().length > 0;

/**
 * A browser measures everything on a screen that lies under another as nothing. Long lists would believe that, and stand
 * somewhere else when the user comes back.
 */
export function keepHiddenLayout(): void {
  const Observer = window.ResizeObserver;
  window.ResizeObserver = class extends Observer {
    constructor(tell: ResizeObserverCallback) {
      super((entries, observer) => {
        const shown = entries.filter(isLaidOut);
        if (shown.length) tell(shown, observer);
      });
    }
  };
}
