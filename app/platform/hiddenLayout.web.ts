/** Asks for the element's boxes only when its size is 0: asking each time would make long lists slow. */
const isLaidOut = ({ target, contentRect: { width, height } }: ResizeObserverEntry) =>
  width > 0 || height > 0 || target.getClientRects().length > 0;

/**
 * Under another screen, a browser gives every element the size 0. Long lists would take that for true, and stand somewhere
 * else when the user comes back: so such sizes aren't reported.
 */
export function keepHiddenLayout(): void {
  const Observer = window.ResizeObserver;
  const hidden = new WeakSet<Element>();
  window.ResizeObserver = class extends Observer {
    constructor(tell: ResizeObserverCallback) {
      super((entries, observer) => {
        const shown: ResizeObserverEntry[] = [];
        for (const entry of entries) {
          if (isLaidOut(entry)) shown.push(entry);
          else hidden.add(entry.target);
        }
        if (shown.length) tell(shown, observer);
        for (const { target } of shown) if (hidden.delete(target)) tellPlace(target);
      });
    }
  };
}

/** A list that was hidden while it still moved believes that it is at its top, and would show nothing where it really is. */
function tellPlace(list: Element) {
  if (list.scrollTop) list.dispatchEvent(new Event('scroll'));
}
