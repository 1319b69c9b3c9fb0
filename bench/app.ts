import { chromium, type Browser, type Page } from '@playwright/test';

import { createStandIn, type StandIn } from '../backend/createServer';
import { demoPassword } from '../backend/domains/accounts';
import { demoMember } from '../backend/domains/socialSeed';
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

/** Serves a web build with its own back ends, and opens a browser. */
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

/** Opens the home feed of the drivers' network. */
export async function signInToNetwork(page: Page) {
  await page.goto('/');
  await page.getByText('Get Started').click();
  await press(page, 'Community', 'Continue');
  await page.getByPlaceholder('Username or Email').fill(demoMember);
  await page.getByPlaceholder('Password').fill(demoPassword);
  await press(page, 'Login');
}

/** Presses buttons one after the other. Of several with the same name, the upper one. */
export async function press(page: Page, ...names: string[]) {
  for (const name of names)
    await page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
}

/** The value in the middle: the machine may have disturbed single runs. */
export const middle = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

export async function median(runs: number, measure: () => Promise<number>): Promise<number> {
  const values: number[] = [];
  for (let run = 0; run < runs; run++) values.push(await measure());
  return middle(values);
}

/** How many times larger the first value is. Both are measured in turns, so that a busy machine affects them alike. */
export async function ratioInTurns(
  runs: number,
  first: () => Promise<number>,
  second: () => Promise<number>,
): Promise<number> {
  const values: [number[], number[]] = [[], []];
  for (let run = 0; run < runs; run++) {
    values[0].push(await first());
    values[1].push(await second());
  }
  return middle(values[0]) / middle(values[1]);
}
