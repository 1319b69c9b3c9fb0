import type { Locator, Page } from '@playwright/test';

import { middle, withApp, type Measurement, type OpenApp } from './app';
import { longestPause } from './longestPause';

/** In points a second: faster than any thumb. */
const speed = 25_000;

export type LongList = {
  name: string;
  /** Fills the back end with this many rows. */
  fill: (app: OpenApp, size: number) => void;
  /** Opens the list, and gives its first and last row. The last one isn't drawn yet. */
  open: (page: Page, size: number) => Promise<{ first: Locator; last: Locator }>;
};

/** Scrolls the list around a row to its end. With `forMs`, it first scrolls up and down for so long. */
const scroll = (row: Locator, forMs = 0) =>
  row.evaluate(
    async (element, { speed, forMs }) => {
      let list = element.parentElement!;
      while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!;
      const started = performance.now();
      let [last, atEndSince, direction] = [started, 0, 1];
      for (;;) {
        const now = await new Promise(requestAnimationFrame);
        list.scrollTop += (direction * speed * (now - last)) / 1000;
        last = now;
        const isAtEnd = list.scrollTop + list.clientHeight >= list.scrollHeight - 1;
        if (now - started < forMs) {
          if (isAtEnd) direction = -1;
          if (list.scrollTop <= 0) direction = 1;
          continue;
        }
        direction = 1;
        // Waits a while at the end, since the next page may be loading.
        if (!isAtEnd || !atEndSince) atEndSince = now;
        if (now - atEndSince > 1500) return now - started;
      }
    },
    { speed, forMs },
  );

/** The number of elements in the page, after a garbage collection. */
async function countNodes(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  return (await devTools.send('Memory.getDOMCounters')).nodes;
}

async function scrollThrough(app: OpenApp, list: LongList, size: number, forMs?: number) {
  list.fill(app, size);
  const page = await app.newPage();
  const { first, last } = await list.open(page, size);
  let ms = 0;
  const pause = await longestPause(page, async () => (ms = await scroll(first, forMs)));
  await last.waitFor();
  const nodes = await countNodes(page);
  await page.context().close();
  return { ms, pause, nodes };
}

type Run = Awaited<ReturnType<typeof scrollThrough>>;

/** What grows with a list shows by then. */
const sizes = { long: 1000, short: 100 };

/** A long list, compared with a short one that is scrolled for the same time. */
export const measureLongList = (list: LongList): Promise<Measurement[]> =>
  withApp(async app => {
    const runs: Run[][] = [[], []];
    for (let run = 0; run < 3; run++) {
      const long = await scrollThrough(app, list, sizes.long);
      runs[0].push(long);
      runs[1].push(await scrollThrough(app, list, sizes.short, long.ms));
    }
    const ratioOf = (part: keyof Run) => {
      const [long, short] = runs.map(ones => middle(ones.map(one => one[part])));
      return long / short;
    };
    const name = `${list.name} of ${sizes.long} rows, against one of ${sizes.short}`;
    return [
      { name: `Longest pause while scrolling ${name}`, ratio: ratioOf('pause'), goal: 1.5 },
      { name: `Page elements held after scrolling ${name}`, ratio: ratioOf('nodes'), goal: 1.5 },
    ];
  });
