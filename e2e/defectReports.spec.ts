import {
  button,
  chooseFiles,
  expect,
  loseAnswers,
  openMenu,
  press,
  pressTwice,
  signIn,
  tapNotification,
  test,
} from './journey';

test('a manager closes the defects of a check and declares the vehicle roadworthy', async ({
  page,
  backEnd,
  standIn,
}) => {
  await signIn(page, 'manager');
  backEnd.answerNext('POST /api/v3/signatory-reports', { answer: { status: 400, message: 'Not now' } });
  await openMenu(page, 'Signatory Reports', 'Open Defects');
  await expect(page.getByText('This could not be loaded')).toBeVisible();
  await press(page, 'Refresh');
  const [{ body: asked }] = await backEnd.expectReceived('POST /api/v3/signatory-reports', 2);
  expect(asked).toEqual({ type: 'defected', status: 'pending' });

  const report = standIn.world.reports.find(
    ({ family, approvedBy, lines }) =>
      family === 'check' && !approvedBy && lines.some(({ action }) => action === 'no'),
  )!;
  const defect = report.lines.find(({ action }) => action === 'no')!;
  const vehicle = standIn.world.vehicles.find(({ id }) => id === report.vehicleId)!;
  await page.getByText('Time Taken').first().click();
  await press(page, 'View Defects');
  await expect(page.getByRole('button', { name: 'Approve' })).toBeDisabled();

  await press(page, 'Close Defect');
  await page.getByLabel('Comments').fill('Tyre replaced');
  backEnd.answerNext('POST /api/update-report-detail-comments', {
    answer: { status: 400, message: 'Another manager is at it' },
  });
  await press(page, 'Close Defect');
  await expect(page.getByText('Another manager is at it')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByLabel('Comments')).toHaveValue('Tyre replaced');

  backEnd.answerNext('GET /api/v3/report-details', { status: 502, answer: '<html>Bad gateway</html>' });
  await press(page, 'Close Defect');
  await expect(page.getByText('The defect is closed, but could not be loaded again.')).toBeVisible();
  // The window of the defect fades out above that of the list, with a cross of its own.
  await expect(page.getByLabel('Comments')).toBeHidden();
  await press(page, 'Close');
  await press(page, 'View Defects');
  await expect(page.getByRole('button', { name: 'Approve' })).toBeEnabled();
  const [, closed] = await backEnd.expectReceived('POST /api/update-report-detail-comments', 2);
  expect(closed.body).toEqual({
    report_detail_id: defect.id,
    comments: 'Tyre replaced',
    close_comment: 'yes',
  });

  await press(page, 'Approve');
  await expect(page.getByRole('button', { name: 'Close Report' })).toBeDisabled();
  await page.getByRole('checkbox').click();
  backEnd.answerNext('POST /api/close-report', { status: 502, answer: '<html>Bad gateway</html>' });
  await press(page, 'Close Report');
  await expect(page.getByText(`${vehicle.registration}: The report was not approved`)).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('checkbox')).toBeChecked();
  expect(report.approvedBy).toBeUndefined();

  await press(page, 'Close Report');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  const [, approval] = await backEnd.expectReceived('POST /api/close-report', 2);
  expect(approval.body).toEqual({ report_id: report.id });
  expect(report.approvedBy).toBeDefined();
});

test('a notification leads a manager to an instant report, a photo proves the repair', async ({
  page,
  backEnd,
  standIn,
}) => {
  const report = standIn.world.reports.find(({ family, approvedBy }) => family === 'instant' && !approvedBy)!;
  await signIn(page, 'manager');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  await tapNotification(page, { type: 'instant_defect_report', type_id: String(report.id) });
  await press(page, 'View Defects');
  await press(page, 'Close Defect');
  await page.getByLabel('Comments').fill('Done');
  await press(page, 'Upload Image');
  await chooseFiles(page, 'Gallery');
  // Both arrive, but the manager’s signal breaks before the answers.
  await loseAnswers(page, 'api/update-instant-report-detail-comments', 1);
  await loseAnswers(page, 'api/close-instant-report', 1);
  await pressTwice(button(page, 'Close Defect'));
  await expect(page.getByRole('button', { name: 'Approve' })).toBeEnabled();
  const [{ body }] = await backEnd.expectReceived('POST /api/update-instant-report-detail-comments');
  expect((body as { image: string }).image).toMatch(/^data:image\/jpeg;base64,\S{100}/);

  await press(page, 'Approve');
  await page.getByRole('checkbox').click();
  await press(page, 'Close Report');
  await expect(page.getByText('Report approved')).toBeVisible();
  const [approval] = await backEnd.expectReceived('POST /api/close-instant-report');
  expect(approval.body).toEqual({ report_id: String(report.id) });
});

test('an approval on its way leaves alone what the manager opens meanwhile, and isn’t asked for again', async ({
  page,
  backEnd,
  standIn,
}) => {
  const { reports } = standIn.world;
  const [first, second] = reports.filter(({ family, approvedBy }) => family === 'instant' && !approvedBy);
  for (const line of [...first.lines, ...second.lines]) line.isClosed = true;
  const home = page.getByText(/Total \d+ Assets/);
  const tap = (type: string, id: number) => tapNotification(page, { type, type_id: String(id) });
  const approve = async () => {
    await press(page, 'View Defects');
    await press(page, 'Approve');
    await page.getByRole('checkbox').click();
    backEnd.answerNext('POST /api/close-instant-report', { delayMs: 6000 });
    await press(page, 'Close Report');
  };
  await signIn(page, 'manager');
  await expect(home).toBeVisible();
  await tap('instant_defect_report', first.id);
  await approve();

  await tap('instant_defect_report', second.id);
  await expect(page.getByText('Report approved')).toBeVisible();
  await approve();

  await tap('defect_report', reports.find(({ family }) => family === 'check')!.id);
  await expect(page.getByText('Report approved')).toBeVisible();
  await press(page, 'Back');
  await expect(home).toBeVisible();
  const approvals = await backEnd.expectReceived('POST /api/close-instant-report', 2);
  expect(approvals.map(({ body }) => body)).toEqual([
    { report_id: String(first.id) },
    { report_id: String(second.id) },
  ]);
});

test('a half-written comment outlasts a notification about another report, and its approval', async ({
  page,
  standIn,
}) => {
  const other = standIn.world.reports.findLast(
    ({ family, approvedBy, lines }) =>
      family === 'check' && !approvedBy && lines.some(({ action }) => action === 'no'),
  )!;
  for (const line of other.lines) line.isClosed = true;
  await signIn(page, 'manager');
  await openMenu(page, 'Signatory Reports', 'Open Defects');
  await page.getByText('Time Taken').first().click();
  for (const name of ['View Defects', 'Close Defect']) await press(page, name);
  const comment = page.getByLabel('Comments');
  await comment.fill('Tyre replaced');

  await tapNotification(page, { type: 'defect_report_submitted', type_id: String(other.id) });
  await expect(comment).toBeHidden();
  await press(page, 'View Defects');
  await press(page, 'Approve');
  await page.getByRole('checkbox').click();
  await press(page, 'Close Report');
  await expect(page.getByText('Report approved')).toBeVisible();
  await expect(comment).toHaveValue('Tyre replaced');
});

test.describe('in March', () => {
  test.use({ clockStart: '2025-03-05T09:00:00Z' });

  test('a manager finds the defects of the morning in the list that was open overnight', async ({
    page,
    backEnd,
  }) => {
    await signIn(page, 'manager');
    backEnd.answerNext('POST /api/v3/signatory-reports', { answer: { status: 200, data: [] } });
    await openMenu(page, 'Signatory Reports', 'Open Defects');
    await expect(page.getByText('No Data Found')).toBeVisible();
    await page.evaluate(() => dispatchEvent(new Event('pagehide')));
    await page.clock.fastForward('10:00:00');
    await page.evaluate(() => dispatchEvent(new Event('pageshow')));
    await expect(page.getByText('Time Taken').first()).toBeVisible();
  });

  test('a driver finds a report again, reads it and keeps it', async ({ page, backEnd }) => {
    await signIn(page, 'driver');
    await openMenu(page, 'Reports', 'Vehicle Check Defects');
    const list = 'GET /api/v3/driver-defect-reports';
    await backEnd.expectReceived(list);
    await page
      .getByRole('button', { name: /^Download/ })
      .first()
      .hover();
    const scrollDown = async () => {
      await page.mouse.wheel(0, 2000);
      return backEnd.received(list).length;
    };
    await expect.poll(scrollDown).toBe(2);
    const [, next] = backEnd.received(list);
    expect(next.query).toEqual({ page: '2' });

    await press(page, 'Filters');
    await press(page, 'Select Vehicle');
    await page.getByPlaceholder('Search').fill('yj21');
    await press(page, 'YJ21 KLM');
    await press(page, /^Dates/);
    await press(page, '3 March 2025');
    await press(page, '5 March 2025');
    await press(page, 'Done');
    await press(page, 'Submit');
    const [, , filtered] = await backEnd.expectReceived(list, 3);
    expect(filtered.query).toEqual({
      page: '1',
      start_date: '03/03/2025',
      end_date: '05/03/2025',
      vehicle_id: expect.any(String),
    });

    const saved = page.waitForEvent('download');
    await page
      .getByRole('button', { name: /^Download/ })
      .first()
      .click();
    expect((await saved).suggestedFilename()).toMatch(/^YJ21 KLM 0\d-Mar-2025\.html$/);
    await expect(page.getByText('File Downloaded')).toBeVisible();
    await press(page, 'Cancel');

    await page.getByText('Tom Hartley').last().click();
    await expect(page.getByText('Driver Defect Detail')).toBeVisible();
    await expect(page.getByText('Mirrors and glass')).toBeVisible();
  });
});
