import type { Page } from '@playwright/test';

import { fullName } from '../backend/domains/accounts';
import type { Tyre, TyreReport } from '../backend/domains/tyres';
import { expect, openMenu, press, signIn, tapNotification, test } from './journey';

test.use({ clockStart: '2025-03-12T09:00:00Z' });

/** Filters a list by one choice and by the last week. */
async function filter(page: Page, picker: string, choice: string) {
  for (const name of ['Filters', picker, choice, /^Dates/, '5 March 2025', '12 March 2025', 'Done'])
    await press(page, name);
  await expect(page.getByText('05/03/2025 - 12/03/2025')).toBeVisible();
  await press(page, 'Submit');
}

test('a manager finds a torque report and compares its two readings', async ({ page, backEnd, standIn }) => {
  const { torqueReports, accounts, vehicles } = standIn.world;
  const second = torqueReports.find(({ parentId, vehicleId }) => parentId && vehicleId)!;
  const first = torqueReports.find(({ id }) => id === second.parentId)!;
  const account = accounts.find(({ id }) => id === first.driverId)!;
  const { registration } = vehicles.find(({ id }) => id === first.vehicleId)!;

  await signIn(page, 'manager');
  await openMenu(page, 'Reports', 'Torque Register Reports', 'Vehicle');
  await filter(page, 'Select Driver', fullName(account));
  const filtered = 'GET /api/torque-reports?page=1&from=*';
  const [{ search }] = await backEnd.expectReceived(filtered);
  expect(search).toBe(`page=1&from=5-03-2025&to=12-03-2025&type=vehicle&driver_id=${account.driver?.id}`);

  const row = page.getByRole('button', { name: registration }).first();
  await expect(row).toBeVisible();
  backEnd.answerNext('GET /api/torque-reports', { status: 500 });
  await press(page, 'Clear');
  await expect(page.getByText('Failed to load reports')).toBeVisible();
  await press(page, 'Refresh');

  await row.click();
  await expect(page.getByText('2nd Torque Reading')).toBeVisible();
  const text = await page.getByText('Torque Report', { exact: true }).locator('../..').innerText();
  const table = ({ readings }: typeof first) =>
    [
      'Nearside',
      'Offside',
      ...readings.flatMap(({ torque_reading }, i) => [
        `Axle: ${Math.floor(i / 2) + 1}`,
        `${torque_reading} NM`,
      ]),
    ].join('\n');
  expect(text).toContain(table(first));
  expect(text).toContain(table(second));
});

test('a notification leads to a tyre check, a filter to that of a trailer', async ({
  page,
  backEnd,
  standIn,
}) => {
  const { tyreReports, trailers } = standIn.world;
  const isChanged = (tyre?: Tyre) => Boolean(tyre?.tyre_changed);
  const changedTyres = ({ wheels }: TyreReport) =>
    wheels
      .flatMap(({ innerWheel, outerWheel, ...single }) => [single, innerWheel, outerWheel])
      .filter(isChanged);
  const report = tyreReports.find(check => check.vehicleId && changedTyres(check).length)!;

  await signIn(page, 'manager');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  await tapNotification(page, { type: 'vehicle_tyre_wheel_report_submitted', type_id: String(report.id) });
  await expect(page.getByText(String(report.odometer), { exact: true })).toBeVisible();
  await expect(page.getByText('TC: Yes')).toHaveCount(changedTyres(report).length);
  await expect(page.getByRole('button', { name: /^Axle/ })).toHaveCount(0);

  await press(page, 'Back');
  const trailer = trailers.find(({ number }) => tyreReports.some(check => check.trailer === number))!;
  await openMenu(page, 'Reports', 'Tyre/Wheel Reports', 'Trailer');
  await filter(page, 'Select Trailer', trailer.number);
  const [{ search }] = await backEnd.expectReceived(
    'GET /api/trailer-wheels-management-reports?page=1&start_date=*',
  );
  expect(search).toBe(`page=1&start_date=05%2F03%2F2025&end_date=12%2F03%2F2025&trailer_id=${trailer.id}`);
  await press(page, 'Clear');
  await page.getByText(trailer.number).first().click();
  await expect(page.getByText('Trailer Number').locator('..')).toContainText(trailer.number);
});
