import { chromium, type Browser, type Page } from '@playwright/test';

import { createStandIn, type StandIn } from '../backend/createServer';
import { demoPassword } from '../backend/domains/accounts';
import { findChromium } from '../scripts/chromium.mjs';

export type Measurement = { name: string; ratio: number; goal: number };

export type OpenApp = StandIn & { origin: string; browser: Browser; newPage: () => Promise<Page> };

const phone = {
  viewport: { width: 390, height: 844 },
  timezoneId: 'Europe/London',
  locale: 'en-GB',
  permissions: ['geolocation'],
  geolocation: { latitude: 53.96, longitude: -1.08 },
};

/** Serves a web build with back ends of its own and opens a browser for it. */
export async function withApp<Result>(
  measure: (app: OpenApp) => Promise<Result>,
  dist = process.env.DIST ?? 'dist',
): Promise<Result> {
  const standIn = await createStandIn({ dist });
  const origin = await standIn.app.listen({ port: 0, host: '127.0.0.1' });
  const browser = await chromium.launch({ executablePath: findChromium() });
  const newPage = async () => (await browser.newContext({ ...phone, baseURL: origin })).newPage();
  try {
    return await measure({ ...standIn, origin, browser, newPage });
  } finally {
    await browser.close();
    await standIn.app.close();
  }
}

export async function signIn(page: Page, username: string) {
  await page.goto('/');
  await page.getByText('Get Started').click();
  await page.getByPlaceholder('Username').fill(username);
  await page.getByPlaceholder('Password').fill(demoPassword);
  await page.getByText('Login', { exact: true }).click();
}

/** The middle of several runs: one that the machine disturbed doesn't count. */
export async function median(runs: number, measure: () => Promise<number>): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < runs; run++) times.push(await measure());
  return times.sort((a, b) => a - b)[Math.floor(runs / 2)];
}
