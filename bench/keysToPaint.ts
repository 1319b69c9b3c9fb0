import type { Locator } from '@playwright/test';

import { middle } from './app';

const letters = Array.from({ length: 15 }, () => 'a');

const rounds = 9;

/** How much longer keys take in one field than in another. They take turns, so that a busy machine harms both. */
export async function typingRatio(field: Locator, other: Locator, keys = letters): Promise<number> {
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < rounds; round++) {
    times[0].push(...(await keysToPaint(field, keys)));
    times[1].push(...(await keysToPaint(other, keys)));
  }
  return middle(times[0]) / middle(times[1]);
}

/** The time from each of some keys to the picture that shows what it did. */
async function keysToPaint(field: Locator, keys: string[]): Promise<number[]> {
  const page = field.page();
  await page.bringToFront();
  await field.focus();
  // A phone has no pointer that rests on the page.
  await page.mouse.move(0, 0);
  const times = await page.evaluateHandle(() => {
    const seen: number[] = [];
    // First of all: the field lets no key past it.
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
