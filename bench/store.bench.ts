import type { Page } from '@playwright/test';

import { ratioInTurns, signIn, withApp, type Measurement, type OpenApp } from './app';
import { longestPause } from './longestPause';

const driverHome = 'Slide to Clock in';

/** Queued reports with a photo each: 50 of 400 kB make 20 MB. */
type Filling = { count: number; photoLength: number; userId: number };

/** Puts queued reports where the app keeps its state between two runs. */
async function fillQueue(page: Page, filling: Filling) {
  await page.evaluate(async ({ count, photoLength, userId }) => {
    const database = await new Promise<IDBDatabase>((resolve, reject) => {
      const opening = indexedDB.open('drovik');
      opening.onsuccess = () => resolve(opening.result);
      opening.onerror = () => reject(opening.error);
    });
    const change = database.transaction('records', 'readwrite');
    const records = change.objectStore('records');
    const held = await new Promise<string>(resolve => {
      const reading = records.get('root/app');
      reading.onsuccess = () => resolve(reading.result);
    });
    const offlineRequests = Array.from({ length: count }, (_, index) => {
      const picture = photoLength ? { $text: `photo-${index}` } : '';
      if (photoLength) records.put(String(index).padEnd(photoLength, 'x'), `text:photo-${index}`);
      const questions = [{ id: 1, action: 'no', picture }];
      const data = { vehicle_id: 1, form_id: 1, odometer_reading: index, questions };
      return {
        id: `queued-${index}`,
        userId,
        method: 'POST',
        url: '/save-report-v2',
        formName: 'Lorry',
        data,
      };
    });
    records.put(JSON.stringify({ ...JSON.parse(held), offlineRequests }), 'root/app');
    await new Promise(resolve => (change.oncomplete = resolve));
    database.close();
  }, filling);
}

const queueLength = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>(resolve => {
        const opening = indexedDB.open('drovik');
        opening.onsuccess = () => {
          const reading = opening.result.transaction('records').objectStore('records').get('root/app');
          reading.onsuccess = () => resolve(JSON.parse(reading.result).offlineRequests.length);
        };
      }),
  );

/** The app's state is written about a second after it changed. */
const written = (page: Page) => page.waitForTimeout(2000);

async function openHome({ newPage }: OpenApp): Promise<Page> {
  const page = await newPage();
  await signIn(page, 'driver');
  await page.getByText(driverHome).waitFor();
  await written(page);
  return page;
}

async function timeRestart(page: Page): Promise<number> {
  const started = performance.now();
  await page.reload({ waitUntil: 'commit' });
  await page.getByText(driverHome).waitFor();
  return performance.now() - started;
}

const rememberMe = (page: Page) => page.getByRole('switch', { name: 'Remember Me' });

/** Opens the screen with the switch that is flipped, and counts from now on what the page writes. */
async function openSwitch(page: Page) {
  await page.getByRole('button', { name: /\d{4} Tom Hartley$/ }).click();
  await page.getByText('Add Account').click();
  await rememberMe(page).waitFor();
  await written(page);
  await page.evaluate(() => {
    Object.assign(window, { written: 0 });
    const put = IDBObjectStore.prototype.put;
    IDBObjectStore.prototype.put = function (value, key) {
      (window as unknown as { written: number }).written += typeof value === 'string' ? value.length : 0;
      return put.call(this, value, key);
    };
  });
}

/** The longest pause that follows when one field of the state changes. */
const changeOneField = (page: Page) =>
  longestPause(page, async () => {
    await page.bringToFront();
    await rememberMe(page).click();
    await written(page);
  });

async function measureFullStore(app: OpenApp): Promise<Measurement[]> {
  const [full, empty] = [await openHome(app), await openHome(app)];

  // Those of another account wait for it, so nothing is sent meanwhile.
  const reports = 50;
  await full.goto('/reachable');
  await fillQueue(full, { count: reports, photoLength: 400_000, userId: -1 });
  await full.goto('/');
  await full.getByText(driverHome).waitFor();

  const start = await ratioInTurns(
    7,
    () => timeRestart(full),
    () => timeRestart(empty),
  );
  await openSwitch(full);
  await openSwitch(empty);
  const changes = 5;
  const pause = await ratioInTurns(
    changes,
    () => changeOneField(full),
    () => changeOneField(empty),
  );
  const perChange = (await full.evaluate(() => (window as unknown as { written: number }).written)) / changes;

  return [
    { name: 'Start with a store of 20 MB, against an empty one', ratio: start, goal: 1.5 },
    { name: 'Queued reports lost meanwhile', ratio: reports - (await queueLength(full)), goal: 0 },
    { name: 'Longest pause when one field of it changes, against an empty one', ratio: pause, goal: 1.5 },
    { name: 'Written for that change, against 100 kB', ratio: perChange / 100_000, goal: 1 },
  ];
}

/** Ten requests are cut on their way; the connection goes and comes back until nothing waits. */
async function measureReplay(app: OpenApp): Promise<Measurement[]> {
  const { control, world } = app;
  const reports = 200;
  const page = await openHome(app);
  const userId = world.accounts.find(account => account.username === 'driver')!.id;

  await page.goto('/reachable');
  await fillQueue(page, { count: reports, photoLength: 0, userId });
  control.addRule({ match: { method: 'POST', path: '/api/save-report-v2' }, times: 10, drop: true });
  await page.goto('/');
  await page.getByText(driverHome).waitFor();
  for (let tries = 0; tries < 5 && (await queueLength(page)) > 0; tries++) {
    await written(page);
    await page.context().setOffline(true);
    await page.getByText('Network Error').waitFor();
    await page.context().setOffline(false);
    await page.getByText('Network Error').waitFor({ state: 'hidden' });
    await written(page);
  }

  const posts = control.received.filter(request => request.path.endsWith('/save-report-v2'));
  const readings = posts.map(({ body }) => (body as { odometer_reading: number }).odometer_reading);
  const missing = reports - new Set(readings).size;
  const acceptedTwice = posts.length - 10 - new Set(readings).size;
  return [
    {
      name: `Of ${reports} queued reports: never accepted`,
      ratio: missing + (await queueLength(page)),
      goal: 0,
    },
    { name: `Of ${reports} queued reports: accepted twice`, ratio: Math.max(0, acceptedTwice), goal: 0 },
  ];
}

export default async function measureStore(): Promise<Measurement[]> {
  return [...(await withApp(measureFullStore)), ...(await withApp(measureReplay))];
}
