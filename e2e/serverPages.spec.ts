import {
  button,
  chooseFiles,
  expect,
  framedPage,
  openMenu,
  pickDay,
  press,
  signIn,
  takesPresses,
  test,
} from './journey';

test.use({ clockStart: '2025-03-10T09:00:00Z' });

test('a planner shows documents, takes new ones and hands on its tables', async ({ page, backEnd }) => {
  // Planners also have inactive vehicles, which the pickers don't offer.
  backEnd.answerNext('GET /api/v3/vehicles?is_paginate=0', { answer: { data: [] }, times: 'always' });
  await signIn(page, 'manager');
  await openMenu(page, 'Planners', 'Vehicle');
  await backEnd.expectReceived('GET /vehicle-planner-mobile/halwa/7/21');
  const planner = await framedPage(page, 'Vehicle planner');

  // The page adds this row, and the buttons of a document, long after it has loaded.
  await planner.locator('[data-owner="10"][data-code="next_service"]').click();
  await planner.getByText('View', { exact: true }).click();
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible();
  await press(page, 'Back');
  await takesPresses(page);
  await planner.getByText('Upload', { exact: true }).click();
  await expect(page.getByRole('button', { name: 'Select Vehicle, YH20 ACU' })).toBeVisible();
  await expect(page.getByText('Service', { exact: true }).last()).toBeVisible();
  await press(page, 'Back');
  await takesPresses(page);
  await planner.getByText('Close', { exact: true }).click();

  const [file] = await Promise.all([
    page.waitForEvent('download'),
    planner.getByText('Export', { exact: true }).click(),
  ]);
  expect(file.suggestedFilename()).toBe('Vehicle planner.xlsx');
});

test('a planner takes papers of a trailer that is out of use', async ({ page, backEnd }) => {
  const none = { status: 200, data: [] };
  backEnd.answerNext('POST /api/trailer-dropdown', { answer: none, times: 'always' });
  backEnd.answerNext('GET /api/trailer/1', { status: 500 });
  await signIn(page, 'manager');
  await openMenu(page, 'Planners', 'Trailer');
  const planner = await framedPage(page, 'Trailer planner');
  await planner.locator('[data-owner="1"][data-code="service"]').click();
  await planner.getByText('Upload', { exact: true }).click();
  await page.getByText('This could not be loaded').waitFor();
  await press(page, 'Refresh');
  await expect(page.getByRole('button', { name: 'Select Trailer, FB03' })).toBeVisible();
  await pickDay(page, 'Actual Service', '2025-03-07');
  await chooseFiles(page, 'Select Document');

  // The paper arrives after the form was left: the planner knows of it.
  const accept = backEnd.holdNext('POST /api/upload_trailer_document');
  await press(page, 'Upload');
  await press(page, 'Back');
  await expect(button(page, 'Upload')).toBeHidden();
  accept();
  await expect(page.getByText(/FB03: .*uploaded successfully/)).toBeVisible();
  await backEnd.expectReceived('GET /trailer-planner-mobile/halwa/7/21', 2);
});

test('the trips of up to seven days are shown, with their report', async ({ page, backEnd }) => {
  await signIn(page, 'manager');
  await openMenu(page, 'Telematics', 'Trip History');
  await press(page, /^YJ21 KLM/);
  await expect(page.getByText('Please select date range to view trip history')).toBeVisible();
  await pickDay(page, 'From', '2025-03-01T08:00');
  await pickDay(page, 'To', '2025-03-08T08:00');
  await backEnd.expectReceived('GET /pellundTripHistoryWebview/1/2025-03-01/2025-03-08/08:00:00/08:00:00');
  const trips = await framedPage(page, 'Trip history');
  await trips.getByText('Report', { exact: true }).click();
  await expect(page.getByRole('button', { name: 'Download' })).toBeVisible();
  await press(page, 'Back');

  await pickDay(page, 'To', '2025-03-08T08:01');
  await expect(page.getByRole('alertdialog')).toContainText('Selected range should not more then 7 days');
  await press(page, 'OK');
  await expect(page.getByText('Please select date range to view trip history')).toBeVisible();
});
