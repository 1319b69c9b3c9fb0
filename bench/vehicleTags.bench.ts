import type { Page } from '@playwright/test';

import { press, ratioInTurns, signIn, withApp, type Measurement, type OpenApp } from './app';

const sizes = { long: 1000, short: 20 };
const plateOf = (index: number) => `AB12 ${String(index).padStart(4, '0')}`;

async function openTags(app: OpenApp, size: number): Promise<Page> {
  app.control.clear();
  app.control.addRule({
    match: { path: '/api/V1/get_vehicles' },
    times: 'always',
    answer: {
      code: 200,
      data: Array.from({ length: size }, (_, i) => ({ registration_number: plateOf(i) })),
    },
  });
  const page = await app.newPage();
  await signIn(page, 'client');
  await press(page, 'Menu', 'Traffic', 'Tacho Instant Downloads');
  await page.getByRole('button', { name: plateOf(0), exact: true }).click();
  return page;
}

/** The time from a press on a vehicle to the frame that shows it as chosen. */
async function pressTag(page: Page, index: number): Promise<number> {
  await page.bringToFront();
  return page.getByRole('button', { name: plateOf(index), exact: true }).evaluate(
    element =>
      new Promise<number>(resolve => {
        const { port1, port2 } = new MessageChannel();
        const pressed = performance.now();
        port1.onmessage = () => resolve(performance.now() - pressed);
        (element as HTMLElement).click();
        requestAnimationFrame(() => port2.postMessage(0));
      }),
  );
}

export default () =>
  withApp(async (app): Promise<Measurement[]> => {
    const [long, short] = [await openTags(app, sizes.long), await openTags(app, sizes.short)];
    const next = { long: 0, short: 0 };
    // Each tag is chosen, and later taken back.
    const indexOf = (side: keyof typeof next) => 1 + (next[side]++ % (sizes.short - 1));
    return [
      {
        name: `From a press on one of ${sizes.long} vehicle tags to its picture, against one of ${sizes.short}`,
        ratio: await ratioInTurns(
          38,
          () => pressTag(long, indexOf('long')),
          () => pressTag(short, indexOf('short')),
        ),
        goal: 1.5,
      },
    ];
  });
