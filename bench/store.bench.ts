import type { Page } from '@playwright/test';

import { median, signIn, withApp, type Measurement, type OpenApp } from './app';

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

async function timeRestart(page: Page) {
  return median(7, async () => {
    const started = performance.now();
    await page.reload({ waitUntil: 'commit' });
    await page.getByText(driverHome).waitFor();
    return performance.now() - started;
  });
}

/** Flips one switch of the state: the longest pause that follows, and how much is written for it. */
async function changeOneField(page: Page) {
  await page.evaluate(() => {
    const seen = { pause: 0, written: 0 };
    Object.assign(window, { seen });
    const put = IDBObjectStore.prototype.put;
    IDBObjectStore.prototype.put = function (value, key) {
      seen.written += typeof value === 'string' ? value.length : 0;
      return put.call(this, value, key);
    };
    let last = performance.now();
    setInterval(() => {
      const now = performance.now();
      seen.pause = Math.max(seen.pause, now - last);
      last = now;
    }, 1);
  });
  await page.getByRole('switch', { name: 'Remember Me' }).click();
  await written(page);
  return page.evaluate(() => (window as unknown as { seen: { pause: number; written: number } }).seen);
}

async function openAddAccount(page: Page) {
  await page.getByLabel('Accounts').first().click();
  await page.getByText('Add Account').click();
  await page.getByRole('switch', { name: 'Remember Me' }).waitFor();
}

async function measureFullStore({ newPage }: OpenApp): Promise<Measurement[]> {
  const page = await newPage();
  await signIn(page, 'driver');
  await page.getByText(driverHome).waitFor();
  await written(page);

  const emptyStart = await timeRestart(page);
  await openAddAccount(page);
  const emptyChange = await changeOneField(page);

  // Those of another account wait for it, so nothing is sent meanwhile.
  const reports = 50;
  await page.goto('about:blank');
  await page.goto('/reachable');
  await fillQueue(page, { count: reports, photoLength: 400_000, userId: -1 });
  await page.goto('/');
  await page.getByText(driverHome).waitFor();
  const fullStart = await timeRestart(page);
  await openAddAccount(page);
  const fullChange = await changeOneField(page);
  const lost = reports - (await queueLength(page));

  return [
    { name: 'Start with a store of 20 MB, against an empty one', ratio: fullStart / emptyStart, goal: 1.5 },
    { name: 'Queued reports lost meanwhile', ratio: lost, goal: 0 },
    {
      name: 'Longest pause when one field of it changes, against an empty one',
      ratio: fullChange.pause / emptyChange.pause,
      goal: 1.5,
    },
    { name: 'Written for that change, against 100 kB', ratio: fullChange.written / 100_000, goal: 1 },
  ];
}

/** Ten requests are cut on their way; the connection goes and comes back until nothing waits. */
async function measureReplay({ newPage, control, world }: OpenApp): Promise<Measurement[]> {
  const reports = 200;
  const page = await newPage();
  await signIn(page, 'driver');
  await page.getByText(driverHome).waitFor();
  await written(page);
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
