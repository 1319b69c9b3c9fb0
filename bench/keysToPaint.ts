import type { Locator } from '@playwright/test';

const letters = Array.from({ length: 15 }, () => 'a');

/** The time from each of some keys to the picture that shows what it did. */
export async function keysToPaint(field: Locator, keys = letters): Promise<number[]> {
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
