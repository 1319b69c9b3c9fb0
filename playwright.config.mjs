import { defineConfig } from '@playwright/test';

import { findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/freshBuild.mjs',
  fullyParallel: true,
  workers: process.env.WORKERS ? Number(process.env.WORKERS) : '50%',
  forbidOnly: Boolean(process.env.CI),
  // Room for a machine that does other things too. What is still unsteady there gets a second try, and is named.
  retries: process.env.CI ? 1 : 0,
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: [['list'], ['json', { outputFile: 'test-results/journeys.json' }]],
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 1,
    hasTouch: true,
    timezoneId: 'Europe/London',
    locale: 'en-GB',
    geolocation: { latitude: 53.7997, longitude: -1.5492 },
    permissions: ['geolocation'],
    // A press on what isn't there fails soon, and names it.
    actionTimeout: 30_000,
    launchOptions: {
      executablePath: findChromium(),
      // Chrome misses with clicks in a page that is turned on its side, as planners are, if that has its own process.
      args: ['--disable-site-isolation-trials'],
    },
    screenshot: 'only-on-failure',
  },
});
