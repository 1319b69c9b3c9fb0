import type { Locator } from '@playwright/test';

import { middle } from './app';

const letters = Array.from({ length: 15 }, () => 'a');

const rounds = 9;

/**
 * How many times longer keys take in the first field. Both are measured in turns, so that a busy machine affects them
 * alike.
 */
export async function typingRatio(field: Locator, other: Locator, keys = letters): Promise<number> {
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < rounds; round++) {
    times[0].push(...(await keysToPaint(field, keys)));
    times[1].push(...(await keysToPaint(other, keys)));
  }
  return middle(times[0]) / middle(times[1]);
}

/** The time from each key to the frame that shows its effect. */
async function keysToPaint(field: Locator, keys: string[]): Promise<number[]> {
  const page = field.page();
  await page.bringToFront();
  await field.focus();
  // Away from the page, since a phone has no mouse pointer.
  await page.mouse.move(0, 0);
  const times = await page.evaluateHandle(() => {
    const seen: number[] = [];
    // Before the field's own listeners, which stop the event.
    document.addEventListener(
      'keydown',
      () => {
        const pressed = performance.now();
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => seen.push(performance.now() - pressed);
        requestAnimationFrame(() => port2.postMessage(0));
      },
      { capture: true },
    );
    return seen;
  });
  for (const key of keys) {
    await page.keyboard.press(key);
    await page.waitForTimeout(40);
  }
  return times.jsonValue();
}
