import { expect, openMenu, press, signIn, test } from './journey';

test.use({ clockStart: '2025-07-07T09:00:00Z' });

test('a manager finds the report of a month and reads it', async ({ page, backEnd }) => {
  await signIn(page, 'manager');
  await openMenu(page, 'Company Gap Analysis', 'Reports');
  await expect(page.getByText('Jun 2025')).toBeVisible();
  await press(page, 'Select Year');
  await press(page, '2024');
  await press(page, 'Month');
  await press(page, 'Mar');
  await backEnd.expectReceived('GET /api/gap_monthly_reports?page=1&year=2024&month=3');
  await expect(page.getByText('Jun 2025')).toBeHidden();
  await press(page, 'View');
  await expect(page.getByRole('heading', { name: 'Company Gap Analysis (Mar 2024)' })).toBeVisible();
  await expect(page.locator('canvas').filter({ visible: true }).first()).toBeVisible();
  await page.route('**/*.pdf', route => route.abort());
  await press(page, 'Download');
  await expect(page.getByText('Download failed. Please try again.')).toBeVisible();
});

test('a manager has the state of the fleet graded for any days', async ({ page, backEnd }) => {
  const fleet = {
    status: 200,
    vehicles: [{ vehicle_number: 'AB12 CDE', next_tax: '07-Jul-2025', next_mot: '06-Jul-2025' }],
    missingCard: ['<b>Tom'],
  };
  backEnd.answerNext('GET /api/monthly-report', { answer: fleet });

  await signIn(page, 'manager');
  await openMenu(page, 'Company Gap Analysis', 'Generate');
  const chooseDays = async () => {
    await press(page, /^1 July/);
    await press(page, /^7 July/);
    await press(page, 'Done');
  };
  await chooseDays();
  await backEnd.expectReceived('GET /api/monthly-report?start_date=01-07-2025&end_date=07-07-2025');

  const report = page.frameLocator('iframe');
  await expect(report.getByText('No overdue TAX for any vehicle.')).toBeVisible();
  await expect(report.getByText('AB12 CDE - 07-Jul-2025')).toBeVisible();
  await expect(report.getByText('AB12 CDE 06-Jul-2025')).toBeVisible();
  await expect(report.getByText('<b>Tom').first()).toBeVisible();

  backEnd.answerNext('GET /api/monthly-report', { answer: { status: 404 } });
  await press(page, 'Dates');
  await chooseDays();
  await expect(page.getByText('No Data Found')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Download' })).toBeHidden();

  backEnd.answerNext('GET /api/monthly-report', { answer: '' });
  await press(page, 'Dates');
  await chooseDays();
  await expect(page.getByText('This could not be loaded')).toBeVisible();
});
