import type { Page } from '@playwright/test';

import { median, withApp, type Measurement } from './app';
import { buildEmptyPage } from './emptyPage';

const runs = 9;
const largestScript = 1.5 * 1024 * 1024;

/** From opening the page to seeing what it is there for, each time in a browser that knows nothing of it. */
const timeToShow = (dist: string, isShown: (page: Page) => Promise<void>) =>
  withApp(
    ({ newPage }) =>
      median(runs, async () => {
        const page = await newPage();
        const started = performance.now();
        await page.goto('/', { waitUntil: 'commit' });
        await isShown(page);
        const time = performance.now() - started;
        await page.context().close();
        return time;
      }),
    dist,
  );

/** What the browser loads before the login can be used. */
const sizeOfStartScripts = () =>
  withApp(async ({ newPage }) => {
    const page = await newPage();
    let size = 0;
    page.on('response', async response => {
      if (response.url().endsWith('.js')) size += (await response.body()).length;
    });
    await page.goto('/');
    await page.getByText('Get Started').waitFor();
    return size;
  });

export default async function measureStart(): Promise<Measurement[]> {
  const emptyPage = buildEmptyPage();
  const empty = await timeToShow(emptyPage, page => page.getByText('Empty').waitFor());
  const login = await timeToShow('dist', page => page.getByText('Get Started').waitFor());
  return [
    { name: 'First screen, against an empty page of the same toolkit', ratio: login / empty, goal: 3 },
    {
      name: 'Script loaded before it, against 1.5 MB',
      ratio: (await sizeOfStartScripts()) / largestScript,
      goal: 1,
    },
  ];
}
