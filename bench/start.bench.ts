import type { Page } from '@playwright/test';

import { ratioInTurns, withApp, type Measurement, type OpenApp } from './app';
import { buildEmptyPage } from './emptyPage';

const runs = 9;
const largestScript = 1.2 * 1024 * 1024;

const seeLogin = (page: Page) => page.getByText('Get Started').waitFor();

/** The time from opening the page until `see` has found something, in a browser without a cache. */
async function timeToShow({ newPage }: OpenApp, see: (page: Page) => Promise<void>): Promise<number> {
  const page = await newPage();
  const started = performance.now();
  await page.goto('/', { waitUntil: 'commit' });
  await see(page);
  const time = performance.now() - started;
  await page.context().close();
  return time;
}

/** The size of all scripts that are loaded before the login can be used. */
async function sizeOfStartScripts({ newPage }: OpenApp): Promise<number> {
  const page = await newPage();
  let size = 0;
  page.on('response', async response => {
    if (response.url().endsWith('.js')) size += (await response.body()).length;
  });
  await page.goto('/');
  await seeLogin(page);
  return size;
}

export default async function measureStart(): Promise<Measurement[]> {
  const measure = (empty: OpenApp) => (app: OpenApp) =>
    ratioInTurns(
      runs,
      () => timeToShow(app, seeLogin),
      () => timeToShow(empty, page => page.getByText('Empty').waitFor()),
    );
  return [
    {
      name: 'First screen, against an empty page of the same toolkit',
      ratio: await withApp(empty => withApp(measure(empty)), buildEmptyPage()),
      goal: 2.5,
    },
    {
      name: 'Script loaded before it, against 1.2 MB',
      ratio: (await withApp(sizeOfStartScripts)) / largestScript,
      goal: 1,
    },
  ];
}
