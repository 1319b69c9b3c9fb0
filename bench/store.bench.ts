import type { Page } from '@playwright/test';

import { ratioInTurns, signIn, withApp, type Measurement, type OpenApp } from './app';
import { longestPause } from './longestPause';

const driverHome = 'Slide to Clock in';

/** How to fill the store: queued reports with one photo each. 50 photos of 400 kB make 20 MB. */
type Filling = { count: number; photoLength: number; userId: number; fleet?: number };

/** Writes queued reports and a fleet into the app's storage, as an earlier run would have. */
async function fillStore(page: Page, filling: Filling) {
  await page.evaluate(async ({ count, photoLength, userId, fleet = 0 }) => {
    const database = await new Promise<IDBDatabase>((resolve, reject) => {
      const opening = indexedDB.open('drovik');
      opening.onsuccess = () => resolve(opening.result);
      opening.onerror = () => reject(opening.error);
    });
    const change = database.transaction('records', 'readwrite');
    const records = change.objectStore('records');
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
    const vehicles = Array.from({ length: fleet }, (_, id) => ({
      id: id + 1000,
      vehicle_number: `FL${id} EET`,
      make: 'ALPHA',
      model: 'T45',
      color: 'WHITE',
      status: 'active',
      description: 'Kept at the depot by the river, keys in the office'.padEnd(1000, '.'),
    }));
    const members = { 'root/app': { offlineRequests }, 'root/vehicleChecks': { dropdownVehicles: vehicles } };
    for (const [record, laidOver] of Object.entries(members)) {
      const held = await new Promise<string>(resolve => {
        const reading = records.get(record);
        reading.onsuccess = () => resolve(reading.result);
      });
      records.put(JSON.stringify({ ...JSON.parse(held), ...laidOver }), record);
    }
    await new Promise(resolve => (change.oncomplete = resolve));
    database.close();
  }, filling);
}

/** The length of the queue, which has a record of its own if it is long. */
const queueLength = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>(resolve => {
        const opening = indexedDB.open('drovik');
        opening.onsuccess = () => {
          const records = opening.result.transaction('records').objectStore('records');
          const app = records.get('root/app');
          const queue = records.get('root/app/offlineRequests');
          queue.onsuccess = () => {
            const { offlineRequests } = JSON.parse(app.result);
            opening.result.close();
            resolve((Array.isArray(offlineRequests) ? offlineRequests : JSON.parse(queue.result)).length);
          };
        };
      }),
  );

/** Waits until the app has written its state, about a second after the change. */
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

/** Opens a check, and from then on counts what the page writes. */
async function openCheck(page: Page) {
  for (const name of ['Vehicle Checks', 'YJ21 KLM'])
    await page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();
  await page.getByText('Vehicle End Checks').click();
  await page.getByLabel('Report Defect').first().waitFor();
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

/** The longest pause after a letter is added to an answer. */
const typeLetter = (page: Page) =>
  longestPause(page, async () => {
    await page.bringToFront();
    await page.getByLabel('Report Defect').first().press('a');
    await written(page);
  });

async function measureFullStore(app: OpenApp): Promise<Measurement[]> {
  const [full, empty] = [await openHome(app), await openHome(app)];

  // The reports belong to another account, so nothing is sent meanwhile.
  const reports = 50;
  await full.goto('/reachable');
  await fillStore(full, { count: reports, photoLength: 400_000, userId: -1, fleet: 2000 });
  await full.goto('/');
  await full.getByText(driverHome).waitFor();

  const start = await ratioInTurns(
    7,
    () => timeRestart(full),
    () => timeRestart(empty),
  );
  await openCheck(full);
  await openCheck(empty);
  const letters = 9;
  const pause = await ratioInTurns(
    letters,
    () => typeLetter(full),
    () => typeLetter(empty),
  );
  const perLetter = (await full.evaluate(() => (window as unknown as { written: number }).written)) / letters;

  const store = 'a store of 20 MB and 2,000 vehicles';
  return [
    { name: `Start with ${store}, against an empty one`, ratio: start, goal: 1.5 },
    { name: 'Queued reports lost meanwhile', ratio: reports - (await queueLength(full)), goal: 0 },
    {
      name: `Longest pause after a letter in a check beside it, against an empty one`,
      ratio: pause,
      goal: 1.5,
    },
    { name: 'Written for that letter, against 10 kB', ratio: perLetter / 10_000, goal: 1 },
  ];
}

/** Cuts some requests, and the connection now and then, until all reports are sent. */
async function measureReplay(app: OpenApp): Promise<Measurement[]> {
  const { control, world } = app;
  const reports = 200;
  const cut = 4;
  const page = await openHome(app);
  const userId = world.accounts.find(account => account.username === 'driver')!.id;

  await page.goto('/reachable');
  await fillStore(page, { count: reports, photoLength: 0, userId });
  control.addRule({ match: { method: 'POST', path: '/api/save-report-v2' }, times: cut, drop: true });
  await page.goto('/');
  await page.getByText(driverHome).waitFor();
  for (let tries = 0; tries < cut + 3 && (await queueLength(page)) > 0; tries++) {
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
  const acceptedTwice = posts.length - cut - new Set(readings).size;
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
