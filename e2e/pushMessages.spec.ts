import { expect, logIn, ownCheck, press, sendPush, signIn, tapNotification, test } from './journey';

test('a message to an account of this phone shows while the app is in front, and its press opens it once', async ({
  page,
  backEnd,
  standIn,
}) => {
  const { driver, report } = ownCheck(standIn);
  const data = {
    title: 'Report closed',
    body: 'YJ21 KLM',
    type: 'defect_report',
    type_id: String(report.id),
  };
  await signIn(page, 'driver');
  await expect(page.getByText('Slide to Clock in')).toBeVisible();
  await sendPush(page, 'arrived', { title: 'Final written warning', userId: '999' });
  await sendPush(page, 'arrived', { ...data, notification_id: '5', userId: String(driver.id) });
  await expect(page.getByText('Report closed')).toBeVisible();
  await expect(page.getByText('Final written warning')).toBeHidden();
  await page.getByText('Report closed').click();
  await expect(page.getByText('Report closed')).toBeHidden();
  await expect(page.getByText('Driver Defect Detail')).toBeVisible();
  await backEnd.expectReceived('GET /api/update_notification_status');
  await backEnd.expectReceived(`GET /api/v3/driver-defect-reports/${report.id}`);
  await press(page, 'Back');
  await expect(page.getByText('Slide to Clock in')).toBeVisible();
});

test('a tapped notification shows above an open wheel form, which is there again on the way back', async ({
  page,
  standIn,
}) => {
  const { report } = ownCheck(standIn);
  await signIn(page, 'driver');
  for (const name of ['Tyre / Wheel', 'Vehicle', 'YJ21 KLM', /^Axle 1, left wheel/]) await press(page, name);
  const depth = page.getByLabel('Tread Depth', { exact: true });
  await depth.fill('7');

  await tapNotification(page, { type: 'defect_report', type_id: String(report.id) });
  await expect(page.getByText('Driver Defect Detail')).toBeVisible();
  await expect(depth).toBeHidden();
  await press(page, 'Back');
  await expect(depth).toHaveValue('7');
});

test('what waits at the home of an account stays below the notification that changes over to it', async ({
  page,
  standIn,
}) => {
  const { driver, report } = ownCheck(standIn, 'mwalsh');
  const letter = page.getByRole('heading', { name: 'Infringements' });
  await signIn(page, 'mwalsh');
  await expect(letter).toBeVisible();
  for (const name of ['Close', /Mick Walsh$/, 'Add Account']) await press(page, name);
  await logIn(page, 'driver');
  await expect(page.getByRole('button', { name: /Tom Hartley$/ })).toBeVisible();

  await tapNotification(page, {
    type: 'defect_report',
    type_id: String(report.id),
    userId: String(driver.id),
  });
  await expect(page.getByText('Driver Defect Detail')).toBeVisible();
  await press(page, 'Back');
  await expect(letter).toBeVisible();
});
