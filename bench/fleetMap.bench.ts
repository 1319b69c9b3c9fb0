import type { Page } from '@playwright/test';

import { demoCompanyId } from '../backend/domains/companies';
import { positionEvent } from '../backend/domains/positions';
import { median, signIn, withApp, type Measurement, type OpenApp } from './app';
import { longestPause } from './longestPause';

const eventsPerSecond = 50;
const watchedMs = 4000;

const greetings = {
  '/api/dashboard_alerts/v2': { status: 200, data: {} },
  '/api/torque-reports': { status: 200, data: { reports: { data: [] } } },
  '/api/V1/company_cards/list': { data: [] },
  '/api/V1/driver/list': { data: [] },
};

/** The positions of vehicles all over England, which move a little with each step. */
const placeOf = (index: number, step = 0) => ({
  latitude: 51.2 + ((index * 0.618) % 1) * 3.6 + step * 0.05,
  longitude: -3 + ((index * 0.414) % 1) * 3.2,
});

const vehicleOf = (_: unknown, index: number) => ({
  id: index + 1,
  vehicle_number: `V${index}`,
  device_id: index + 1,
  flag: index % 9 === 0 ? 1 : 0,
  last_location: {
    ...placeOf(index),
    tacho_driver1_name: 'Demo',
    tacho_driver1_surname: `Driver ${index}`,
    tacho_driver1_working_state: 'Drive',
    tacho_fuel_level: 10 + (index % 90),
  },
});

/** Scrolls the list below the map, and checks that it has moved. */
async function scrollList(page: Page) {
  const firstRow = page.getByText('Demo Driver 0', { exact: true });
  const top = (await firstRow.boundingBox())!.y;
  const end = performance.now() + watchedMs;
  await page.mouse.move(195, 600);
  while (performance.now() < end) {
    await page.mouse.wheel(0, 120);
    await page.waitForTimeout(30);
  }
  // A row far outside the view isn't drawn any more.
  const isAway = (await firstRow.count()) === 0 || (await firstRow.boundingBox())!.y < top - 500;
  if (!isAway) throw new Error('The list did not scroll.');
}

async function watchFleet({ newPage, control, sockets, world }: OpenApp, size: number) {
  control.clear();
  const vehicles = Array.from({ length: size }, vehicleOf);
  const answers = { ...greetings, '/api/v2/vehicles': { status: 200, data: { vehicles } } };
  for (const [path, answer] of Object.entries(answers))
    control.addRule({ match: { path }, answer, times: 'always' });

  const page = await newPage();
  await signIn(page, 'manager');
  await page.getByText(`Total ${size} Assets`).waitFor();
  // The map first moves to the fleet.
  await page.waitForTimeout(4000);

  const marker = page.getByRole('button', { name: 'V0, has issues' });
  const start = await marker.boundingBox();

  const company_name = world.companies.find(({ id }) => id === demoCompanyId)!.name;
  let sent = 0;
  const trackers = setInterval(() => {
    const index = sent % size;
    const place = placeOf(index, 1 + Math.floor(sent++ / size));
    sockets.emit(positionEvent, { company_name, registration_number: `V${index}`, ...place });
  }, 1000 / eventsPerSecond);

  const moving = await longestPause(page, () => page.waitForTimeout(watchedMs));
  if ((await marker.boundingBox())?.y === start?.y) throw new Error('The vehicles did not move.');
  await page.getByRole('button', { name: 'Pull the sheet up' }).click();
  await page.waitForTimeout(1500);
  const scrolling = await longestPause(page, () => scrollList(page));

  clearInterval(trackers);
  await page.context().close();
  return Math.max(moving, scrolling);
}

export default async function measureFleetMap(): Promise<Measurement[]> {
  const ratio = await withApp(app =>
    median(3, async () => (await watchFleet(app, 2000)) / (await watchFleet(app, 20))),
  );
  return [
    {
      name: `Longest pause of the live map with 2,000 vehicles and ${eventsPerSecond} positions a second, against 20`,
      ratio,
      goal: 2,
    },
  ];
}
