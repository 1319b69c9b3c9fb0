const mostScale = 5;
const pressedScale = 2.5;

type Place = { clientX: number; clientY: number };

const between = ([a, b]: TouchList | Touch[]) => ({
  distance: Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY),
  place: { clientX: (a.clientX + b.clientX) / 2, clientY: (a.clientY + b.clientY) / 2 },
});

/**
 * Enlarges pages that scroll in a view: with two fingers, a double press, or the wheel while Ctrl is held. What lies under
 * the hand stays there. Gives the function that ends it.
 */
export function zoomPages(view: HTMLElement, pages: HTMLElement): () => void {
  const ended = new AbortController();
  const options = { signal: ended.signal, passive: false };
  let scale = 1;
  let fingersApart = 0;

  function zoom(factor: number, { clientX, clientY }: Place) {
    const before = pages.getBoundingClientRect();
    const [right, down] = [clientX - before.left, clientY - before.top];
    const wanted = Math.min(Math.max(scale * factor, 1), mostScale);
    const growth = wanted / scale;
    scale = wanted;
    pages.style.width = `${scale * 100}%`;
    const after = pages.getBoundingClientRect();
    view.scrollBy(after.left + right * growth - clientX, after.top + down * growth - clientY);
  }

  Object.assign(view.style, { overflowX: 'auto', touchAction: 'pan-x pan-y' });
  view.addEventListener('dblclick', event => zoom(scale > 1 ? 0 : pressedScale, event), options);
  view.addEventListener(
    'wheel',
    event => {
      if (!event.ctrlKey && !event.metaKey) return;
      event.preventDefault();
      zoom(Math.exp(-event.deltaY / 500), event);
    },
    options,
  );
  view.addEventListener(
    'touchstart',
    ({ touches }) => {
      if (touches.length === 2) fingersApart = between(touches).distance;
    },
    options,
  );
  view.addEventListener(
    'touchmove',
    event => {
      if (event.touches.length !== 2) return;
      event.preventDefault();
      const { distance, place } = between(event.touches);
      zoom(distance / fingersApart, place);
      fingersApart = distance;
    },
    options,
  );
  return () => ended.abort();
}
