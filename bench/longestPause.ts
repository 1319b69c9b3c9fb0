import type { Page } from '@playwright/test';

/** The longest time for which the page is blocked while `doIt` runs. */
export async function longestPause(page: Page, doIt: () => Promise<unknown>): Promise<number> {
  const meter = await page.evaluateHandle(() => {
    const seen = { pause: 0, last: performance.now(), timer: 0 };
    seen.timer = window.setInterval(() => {
      const now = performance.now();
      seen.pause = Math.max(seen.pause, now - seen.last);
      seen.last = now;
    }, 1);
    return seen;
  });
  await doIt();
  return meter.evaluate(({ pause, timer }) => {
    clearInterval(timer);
    return pause;
  });
}
