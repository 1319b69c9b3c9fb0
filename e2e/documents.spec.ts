import type { Page } from '@playwright/test';

import {
  button,
  choose,
  chooseFiles,
  expect,
  loseAnswers,
  openMenu,
  pickDay,
  press,
  signIn,
  test,
} from './journey';

const paper = (name: string, text = name) => ({
  name,
  mimeType: 'application/pdf',
  buffer: Buffer.from(`%PDF-1.4 ${text}`),
});

const attach = (page: Page, ...files: ReturnType<typeof paper>[]) =>
  chooseFiles(page, /^Select Document/, files);

/** The parts of a form by name. Files are given by their name. */
const fieldsOf = ({ parts = [] }: { parts?: { name: string; value?: string; file?: { name: string } }[] }) =>
  Object.fromEntries(parts.map(({ name, value, file }) => [name, file?.name ?? value]));

const shownTab = (page: Page) => page.getByRole('tab', { selected: true });

test.describe('a vehicle, on 20 May 2025', () => {
  test.use({ clockStart: '2025-05-20T09:00:00Z' });
  const vehicle = { id: 1, vehicle_number: 'YJ21 KLM', get_week: 6, break_test_inteval: 10 };

  test('gets its first MOT; a look at the paper loses nothing', async ({ page, backEnd }) => {
    backEnd.answerNext('GET /api/v3/vehicles/1', {
      answer: { ...vehicle, is_mixer: 'yes' },
      times: 'always',
    });
    await signIn(page, 'manager');
    await openMenu(page, 'Document Centre', 'Vehicle', 'View');
    await choose(page, 'Select Vehicle', 'YJ21 KLM');
    // Only the vehicle's record tells that it is a mixer.
    await expect(page.getByRole('heading', { name: 'Mixer' })).toBeAttached();
    await press(page, 'Upload document');
    await choose(page, /^Document Type/, 'MOT');

    await expect(page.getByRole('button', { name: 'MOT Status, Pass' })).toBeDisabled();
    await expect(page.getByRole('button', { name: 'Frequency, 12 Months' })).toBeVisible();
    await press(page, 'Upload');
    await expect(page.getByText('Missing Fields')).toBeVisible();
    await expect(page.getByText('Expected MOT Actual MOT Document')).toBeVisible();
    await press(page, 'OK');

    await pickDay(page, 'Actual MOT', '2025-05-15');
    const expected = page.getByRole('button', { name: 'Expected MOT, 31/05/2026' });
    await expect(expected).toBeDisabled();
    await attach(page, paper('mot.pdf'));
    await press(page, 'View');
    await expect(page.getByText('mot.pdf')).toBeHidden();
    await press(page, 'Back');
    await expect(page.getByText('mot.pdf')).toBeVisible();
    await expect(expected).toBeVisible();

    await press(page, 'Upload');
    await expect(page.getByText('MOT uploaded successfully!')).toBeVisible();
    const [sent] = await backEnd.expectReceived('POST /api/upload_vehicle_document');
    expect(fieldsOf(sent)).toEqual({
      Vehicles: '1',
      vehicleNumber: 'YJ21 KLM',
      services: 'mot',
      mot_status: 'pass',
      pmi_status: '',
      last_mot: '15/05/2025',
      expected_mot_value: '31/05/2026',
      expectedInspection: '',
      dvs_due_date: '',
      mot_interval: '12',
      tax_frequency: '',
      freg_changed: '6',
      break_test_inteval: '10',
      file: 'mot.pdf',
    });

    await press(page, 'OK');
    await expect(page.getByRole('heading', { name: 'Documents (YJ21 KLM)' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Select Document Type, MOT' })).toBeVisible();
    await press(page, 'Back');
    await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  });

  test('shows a brake test that arrives after its form was left', async ({ page, backEnd }) => {
    await signIn(page, 'manager');
    await openMenu(page, 'Document Centre', 'Vehicle', 'View');
    await choose(page, 'Select Vehicle', 'YJ21 KLM');
    await choose(page, 'Select Document Type', 'Brake Test');
    await press(page, 'Upload document');
    await page.clock.setSystemTime(new Date('2025-07-02T09:00:00Z'));
    await choose(page, /^Document Type/, 'Brake Test');
    await pickDay(page, 'Actual Brake Test', '2025-07-01');
    await attach(page, paper('brakes.pdf'));
    const accept = backEnd.holdNext('POST /api/upload_vehicle_document');
    await press(page, 'Upload');
    await press(page, 'Back');
    await page.getByRole('tab', { name: 'Followup Documents' }).click();
    const uploaded = page.getByText('Actual Date: 01-Jul-2025');
    await expect(uploaded).toBeHidden();
    accept();
    await expect(page.getByText('YJ21 KLM: Brake Test document uploaded successfully!')).toBeVisible();
    await expect(uploaded).toBeVisible();
  });

  test('waits with its tax until that month, and with another inspection until tomorrow', async ({
    page,
    backEnd,
  }) => {
    const taxed = { last_tax: '01-Jun-2024', next_tax: '01-Jun-2025', tax_duration: 12 };
    backEnd.answerNext('GET /api/v3/vehicles/1', {
      answer: { ...vehicle, ...taxed, last_inspection: '20-May-2025' },
      times: 'always',
    });
    await signIn(page, 'manager');
    await openMenu(page, 'Document Centre', 'Vehicle', 'Upload');
    await choose(page, 'Select Vehicle', 'YJ21 KLM');
    await choose(page, /^Document Type/, 'Inspection(PMI)');
    await expect(
      page.getByRole('button', { name: 'Actual Inspection, Can be dated from 21/05/2025' }),
    ).toBeDisabled();
    await choose(page, /^Document Type/, 'TAX');
    await expect(page.getByRole('alert')).toHaveText(
      'Not eligible at this moment.Last TAX: 01/06/2024Next TAX: 01/06/2025',
    );
    await expect(page.getByRole('button', { name: 'Upload', exact: true })).toBeHidden();

    await page.clock.setSystemTime(new Date('2025-06-01T09:00:00Z'));
    await choose(page, /^Document Type/, 'TAX');
    await expect(page.getByRole('button', { name: 'Upload', exact: true })).toBeVisible();
  });
});

test.describe('a trailer, on 10 June 2024', () => {
  test.use({ clockStart: '2024-06-10T09:00:00Z' });

  test('shows what is due, and the later papers page by page', async ({ page, backEnd }) => {
    const initial_data = {
      mot_initial_last_date: '2023-06-05',
      mot_initial_next_date: '2024-06-09',
      next_mot: '2024-06-09',
      pmi_initial_next_date: '2024-04-28',
      next_pmi: '2024-07-21',
      service_initial_next_date: '2024-06-11',
      next_service: '2024-06-11',
    };
    // Documents of different types have the same ids.
    const row = (page: number, id: number) => ({
      id,
      service: ['Brake Test', 'MOT', 'PMI'][page - 1],
      actual_mot: `20${page}${id}-03-05`,
      path: [],
    });
    for (const current_page of [1, 2, 3])
      backEnd.answerNext(`GET /api/trailer-document-center/1?event=next_break&page=${current_page}`, {
        answer: {
          status: 200,
          initial_data,
          data: Array.from({ length: 8 }, (_, i) => row(current_page, i)),
          pagination: { current_page, last_page: 3 },
        },
        times: 'always',
      });
    backEnd.answerNext('GET /api/trailer-document-center/1', {
      answer: { status: 200, initial_data, data: [] },
      times: 'always',
    });

    await signIn(page, 'manager');
    await openMenu(page, 'Document Centre', 'Trailer', 'View');
    await expect(page.getByText('No Files Available')).toHaveCount(4);
    expect(backEnd.received('GET /api/trailer-document-center/*')).toEqual([]);

    await choose(page, 'Select Trailer', 'FB03');
    await expect(page.getByRole('heading', { name: 'Trailer Documents (FB03)' })).toBeVisible();
    await backEnd.expectReceived('GET /api/trailer-document-center/1?page=1', 2);
    await expect(page.getByText('Initial Date: 05-Jun-2023')).toBeVisible();
    const white = 'rgb(255, 255, 255)';
    await expect(page.getByText('Due Date: 09-Jun-2024')).toHaveCSS('color', white);
    await expect(page.getByText('Due Date: 28-Apr-2024')).not.toHaveCSS('color', white);
    // The app stays open overnight.
    const tomorrow = page.getByText('Due Date: 11-Jun-2024');
    await expect(tomorrow).not.toHaveCSS('color', white);
    await page.evaluate(() => dispatchEvent(new Event('pagehide')));
    await page.clock.setSystemTime(new Date('2024-06-11T06:00:00Z'));
    await page.evaluate(() => dispatchEvent(new Event('pageshow')));
    await expect(tomorrow).toHaveCSS('color', white);

    await choose(page, 'Select Document Type', 'Brake Test');
    await backEnd.expectReceived('GET /api/trailer-document-center/1?event=Brake%20Test&page=1');
    await expect(page.getByText('No Files Available')).toHaveCount(1);
    await page.getByRole('tab', { name: 'Followup Documents' }).click();
    await expect(shownTab(page)).toHaveText('Followup Documents');
    for (const next of [2, 3]) {
      await page.mouse.move(200, 600);
      await expect(async () => {
        await page.mouse.wheel(0, 2000);
        expect(
          backEnd.received(`GET /api/trailer-document-center/1?event=next_break&page=${next}`),
        ).toHaveLength(1);
      }).toPass();
    }
    await expect(async () => {
      await page.mouse.wheel(0, 20000);
      await expect(page.getByText('Actual Date: 05-Mar-2037')).toBeInViewport({ timeout: 500 });
    }).toPass();
    expect(backEnd.received('GET /api/trailer-document-center/1?event=next_break&page=4')).toEqual([]);

    // After a document was opened, the list is where it was, and up to date.
    const seen = page.getByText('Actual Date: 05-Mar-2024');
    await seen.scrollIntoViewIfNeeded();
    await seen.locator('xpath=following::*[@role="button"][. = "View Document"][1]').click();
    await press(page, 'Back');
    await backEnd.expectReceived('GET /api/trailer-document-center/1?event=next_break&page=3', 2);
    await expect(seen).toBeInViewport();

    // Overdue documents are red even if the first documents couldn't be loaded.
    const brakes = { service: 'Brake Test', latest: true, next_mot: '2024-06-02', path: [] };
    backEnd.answerNext('GET /api/trailer-document-center/2?event=Brake%20Test&page=1', {
      status: 500,
      times: 'always',
    });
    backEnd.answerNext('GET /api/trailer-document-center/2?event=next_break&page=1', {
      answer: { status: 200, initial_data: { next_break_test: '2024-06-02' }, data: [{ id: 1, ...brakes }] },
      times: 'always',
    });
    await choose(page, 'Select Trailer, FB03', 'FB05');
    await expect(page.getByText('Due Date: 02-Jun-2024')).toHaveCSS('color', white);
  });

  test('keeps a refused brake test in its form, and says why', async ({ page, backEnd }) => {
    await signIn(page, 'manager');
    await openMenu(page, 'Document Centre', 'Trailer', 'Upload');
    await choose(page, 'Select Trailer', 'FB03');
    backEnd.answerNext('GET /api/trailer/1', {
      answer: {
        status: 200,
        data: { trailers: { id: 1, registration_number: 'FB03', break_test_interval: 6 } },
      },
      times: 'always',
    });
    await choose(page, /^Document Type/, 'Brake Test');
    await pickDay(page, 'Actual Brake Test', '2024-06-05');
    await attach(page, paper('brakes.pdf'));

    // Aborted in the browser: Chromium repeats a request by itself if the server cuts the connection.
    await page.route('**/upload_trailer_document', route => route.abort(), { times: 1 });
    await press(page, 'Upload');
    await expect(page.getByText('Failed to submit Brake Test document')).toBeVisible();
    await press(page, 'OK');
    const tooLarge = { message: 'File too large', data: [] };
    for (const [how, text] of [
      [{ status: 422, answer: { status: 422, ...tooLarge } }, 'File too large'],
      [{ answer: { status: 422, ...tooLarge } }, 'File too large'],
    ] as const) {
      backEnd.answerNext('POST /api/upload_trailer_document', how);
      await press(page, 'Upload');
      await expect(page.getByText(text)).toBeVisible();
      await press(page, 'OK');
    }
    // Only the answer is lost: sent again, it would be there twice.
    await loseAnswers(page, 'upload_trailer_document', 1);
    await press(page, 'Upload');
    await expect(page.getByText('Brake Test document uploaded successfully!')).toBeVisible();
    const [first, ...others] = await backEnd.expectReceived('POST /api/upload_trailer_document', 3);
    for (const { parts } of others) expect(parts).toEqual(first.parts);
    expect(fieldsOf(first)).toMatchObject({ expectedInspection: '21/07/2024', file: 'brakes.pdf' });

    await press(page, 'OK');
    await expect(page.getByText('Due Date: 21-Jul-2024')).toBeVisible();
  });
});

/** Answers all questions of a section with "Yes". */
async function answerAll(page: Page) {
  const unanswered = page.getByRole('radiogroup').filter({ hasNot: page.locator('[aria-checked=true]') });
  while (await unanswered.count()) await unanswered.first().getByRole('radio', { name: 'Yes' }).click();
}

test.describe('inspection sheets, on 10 June 2024', () => {
  test.use({ clockStart: '2024-06-10T09:00:00Z' });

  test('a trailer’s new inspection goes out with its sheet', async ({ page, backEnd }) => {
    backEnd.setUser('client', { company: { id: 12 } });
    const trailer = {
      id: 1,
      registration_number: 'FB03',
      pmi: '2024-04-28',
      next_pmi: '2024-06-09',
      pmi_interval: 6,
    };
    backEnd.answerNext('GET /api/trailer/1', { answer: { status: 200, data: { trailers: trailer } } });
    await signIn(page, 'client');
    await openMenu(page, 'Document Centre', 'Trailer', 'Upload');
    await choose(page, 'Select Trailer', 'FB03');
    await choose(page, /^Document Type/, 'Inspection(PMI)');
    await pickDay(page, 'Actual Inspection', '2024-06-05');
    await page.getByRole('checkbox', { name: 'Calculate due-date day to day?' }).click();
    await attach(page, paper('pmi.pdf'));
    await press(page, 'Next');

    await expect(page.getByRole('button', { name: 'Date of PMI, 05/06/2024' })).toBeDisabled();
    await expect(page.getByLabel('Operator')).toHaveValue('Fairbeck Haulage');
    await expect(page.getByLabel('Operator')).not.toBeEditable();
    await press(page, 'Upload');
    await expect(page.getByText('Service/PMI Provider is required')).toBeInViewport();
    await expect(page.getByText(/^19- .* is required$/)).toBeVisible();
    await expect(page.getByText('Checked by date is required')).toBeVisible();

    await page.getByLabel('Service/PMI Provider').fill('Calder Valley Commercials');
    await answerAll(page);
    await pickDay(page, 'Date:', '2024-06-07');
    await expect(page.getByLabel('Time lapse between PMI and PMI check:')).toHaveValue('2 days');
    await press(page, 'Add Row, Needing immediate attention');
    await press(page, 'Upload');
    await expect(page.getByText('This field is required')).toHaveCount(2);
    await page.getByLabel('Details of defects').fill('Worn brake pad');
    await page.getByLabel('IM No.').fill('74');

    // The form is left while it is being sent, and then refused: sheet and files are there again.
    const upload = 'POST /api/upload_trailer_document';
    const refuse = backEnd.holdNext(upload, { status: 413, answer: '<html>Too large</html>' });
    await press(page, 'Upload');
    await press(page, 'Back');
    await press(page, 'Back');
    await expect(button(page, /^Document Type/)).toBeHidden();
    refuse();
    await expect(
      page.getByText(/Failed to submit PMI document.*This is too large to be sent/s),
    ).toBeVisible();
    await press(page, 'Upload');
    backEnd.answerNext('GET /api/trailer/1', { answer: { status: 200, data: { trailers: trailer } } });
    await choose(page, 'Select Trailer', 'FB03');
    await choose(page, /^Document Type/, 'Inspection(PMI)');
    await expect(page.getByText('pmi.pdf')).toBeVisible();
    await press(page, 'Next');
    await expect(page.getByLabel('Details of defects')).toHaveValue('Worn brake pad');
    await press(page, 'Back');
    await expect(page.getByText('Discard Changes?')).toBeVisible();
    await press(page, 'Cancel');

    await press(page, 'Upload');
    await expect(page.getByText('PMI document uploaded successfully!')).toBeVisible();

    const [, sent] = await backEnd.expectReceived(upload, 2);
    expect(fieldsOf(sent)).toMatchObject({
      expectedInspection: '17/07/2024',
      'immediate_dfnr[0]': 'Worn brake pad',
      'immediate_im_no[0]': '74',
      'imstatus[0]': 'Open',
      'immediate_actrf[0]': '-',
      'immediate_rb[0]': '-',
      time_lapse: '2 days',
      is_initial: '0',
      day_to_day: 'true',
      file: 'pmi.pdf',
      company_id: '12',
    });
    const names = sent.parts!.map(({ name }) => name);
    expect(names.filter(name => name === 'odometer_reading')).toHaveLength(1);
    expect(names).not.toContain('bt_done');
    expect(names).not.toContain('checked_by_name');
    expect(JSON.stringify(sent.parts)).not.toContain('undefined');
    await press(page, 'OK');
    await expect(page.getByRole('button', { name: 'Select Document Type, Inspection(PMI)' })).toBeVisible();
  });

  test('a stored sheet is corrected; a date changes nothing else', async ({ page, backEnd }) => {
    const answers = Object.fromEntries(Array.from({ length: 29 }, (_, i) => [`q${i + 1}`, 'yes']));
    backEnd.answerNext('GET /api/editPMISheet/*', {
      answer: {
        data: {
          ...answers,
          status: 'approved',
          vehcile_id: 1,
          vehicle: { id: 1, vehicle_number: 'YJ21 KLM' },
          date_of_pmi: '2024-06-03',
          checked_by_date: '2024-06-05',
          checked_by_date_2: '2024-06-05',
          checked_by_name2: '99',
          odometer_reading: 120500,
          pmi_provider: 'Calder Valley Commercials',
          operator: 'Fairbeck Haulage',
          rectifications: [
            {
              type: 'immediate',
              details_of_fault: 'Worn brake pad',
              im_no: '74',
              status: 'Closed',
              action_taken: 'Replaced',
              rectified_by: 'J. Moss',
            },
          ],
        },
      },
    });
    await signIn(page, 'manager');
    await openMenu(page, 'Document Centre', 'Vehicle', 'View');
    await choose(page, 'Select Vehicle', 'YJ21 KLM');
    await choose(page, 'Select Document Type', 'Inspection(PMI)');
    await page.getByRole('tab', { name: 'Followup Documents' }).click();
    await page.getByRole('button', { name: 'Edit PMI', exact: true }).first().click();

    const lapse = page.getByLabel('Time lapse between PMI and PMI check:');
    await expect(lapse).toHaveValue('2 days');
    const brakeTest = page.getByRole('checkbox', { name: 'Has a brake test been carried out?' });
    await expect(brakeTest).toBeChecked();
    await expect(brakeTest).toBeDisabled();
    const details = page.getByLabel('Details of defects').first();
    await details.fill('Worn brake pad, left');
    await page.getByRole('button', { name: 'Date:, 05/06/2024' }).first().click();
    await page.getByLabel('Date', { exact: true }).fill('2024-06-07');
    await press(page, 'Confirm');
    await expect(lapse).toHaveValue('4 days');
    await expect(details).toHaveValue('Worn brake pad, left');
    await pickDay(page, 'Date:, 05/06/2024', '2024-06-06');

    await press(page, 'Update');
    await expect(page.getByText('PMI document updated successfully!')).toBeVisible();
    const [sent] = await backEnd.expectReceived('POST /api/updatePMISheet');
    expect(fieldsOf(sent)).toMatchObject({
      pmi_sheet_id: '1',
      date_of_pmi: '03/06/2024',
      checked_by_date: '07/06/2024',
      checked_by_date2: '06/06/2024',
      checked_by_name2: '5',
      'immediate_dfnr[0]': 'Worn brake pad, left',
      bt_done: 'true',
    });
    expect(sent.parts!.map(({ name }) => name)).not.toContain('vehicle');
    await press(page, 'OK');
    await expect(page.getByRole('heading', { name: 'Documents (YJ21 KLM)' })).toBeVisible();
  });
});

test('replaces the papers of a document, and says why', async ({ page, backEnd }) => {
  await signIn(page, 'manager');
  await openMenu(page, 'Document Centre', 'Vehicle', 'View');
  await choose(page, 'Select Vehicle', 'YJ21 KLM');
  await choose(page, 'Select Document Type', 'Inspection(PMI)');
  await page.getByRole('tab', { name: 'Followup Documents' }).click();
  await expect(shownTab(page)).toHaveText('Followup Documents');
  await page.getByRole('button', { name: 'Update Document' }).first().click();

  const [first, second, third, fourth] = [
    paper('sheet.pdf', 'front'),
    paper('sheet.pdf', 'the other side'),
    paper('brakes.pdf'),
    paper('tyres.pdf'),
  ];
  await attach(page, first, second);
  await attach(page, third, fourth, paper('lights.pdf'));
  await expect(page.getByText('Maximum 4 files allowed')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('button', { name: 'Remove' })).toHaveCount(2);
  await attach(page, third, fourth);
  await expect(page.getByRole('button', { name: /^Select Document/ })).toBeHidden();
  await press(page, 'Update');
  await expect(page.getByText('Please enter a reason.')).toBeVisible();
  await press(page, 'OK');
  await page.getByLabel('Reason').fill('The old scan was blurred');
  await press(page, 'Update');
  await expect(page.getByText('Document updated successfully!')).toBeVisible();

  const [{ parts }] = await backEnd.expectReceived('POST /api/update_follow_up_document');
  expect(parts!.map(({ name, value, file }) => [name, value ?? file?.size])).toEqual([
    ['file[0]', first.buffer.length],
    ['file[1]', second.buffer.length],
    ['file[2]', third.buffer.length],
    ['file[3]', fourth.buffer.length],
    ['vehicel_document_id', '1'],
    ['reason', 'The old scan was blurred'],
    ['reasonService', 'next_inspection'],
  ]);
  const asked = backEnd.received('GET /api/v3/vehicle-document-center/1').length;
  await press(page, 'OK');
  await backEnd.expectReceived('GET /api/v3/vehicle-document-center/1', asked + 2);
  await expect(shownTab(page)).toHaveText('Followup Documents');
});

test('a notification opens the inspection sheets that came in', async ({ page, backEnd }) => {
  await signIn(page, 'manager');
  await openMenu(page, 'Notifications', 'Notification Centre', /Inspection sheets/);
  await expect(page.getByRole('heading', { name: 'PMI Documents' })).toBeVisible();
  await backEnd.expectReceived('GET /api/show-gorvel-pmi/*');
  await press(page, 'Next');
  await expect(page.getByRole('button', { name: 'Previous' })).toBeVisible();
});

test('one driver’s papers never stand under another’s name', async ({ page, backEnd }) => {
  const card = { id: 3, initial_tacho_expiry: '2031-03-05', initial_tacho_card_image_url: 'card.pdf' };
  backEnd.answerNext('GET /api/driver-document-center/14', {
    answer: { status: 200, initial_data: card, data: { documents: [] } },
    delayMs: 1500,
    times: 2,
  });
  const rowsOf = (service: string, next_mot: string) => ({
    answer: { status: 200, initial_data: [], data: { documents: [{ id: 1, service, next_mot }] } },
  });
  backEnd.answerNext('GET /api/driver-document-center/16', {
    ...rowsOf('HIAB Card', '2032-03-05'),
    times: 2,
  });
  await signIn(page, 'client');
  await openMenu(page, 'Document Centre', 'Driver', 'Documents');
  const [{ query }] = await backEnd.expectReceived('POST /api/drivers-dropdown');
  expect(query).toEqual({ client_id: '7' });

  await choose(page, 'Select Driver', 'Mick Walsh');
  await choose(page, /^Select Driver/, 'Sarah Bennett');
  await backEnd.expectReceived('GET /api/driver-document-center/16', 2);
  await page.waitForTimeout(2000);
  await expect(page.getByRole('heading', { name: 'Driver Documents (Sarah Bennett)' })).toBeVisible();
  await expect(page.getByText('No Files Available')).toHaveCount(8);
  await expect(page.getByText('05-Mar-2031')).toHaveCount(0);

  await page.getByRole('tab', { name: 'Followup Documents' }).click();
  await expect(page.getByText('05-Mar-2032')).toBeInViewport();

  // Documents of one type must not stay under another one.
  const tachoCards = 'GET /api/driver-document-center/16?event=tacho_expiry*';
  backEnd.answerNext(tachoCards, { status: 500 });
  await choose(page, 'Select Event Type', 'Tacho Card');
  await expect(page.getByText('This could not be loaded')).toBeInViewport();
  await expect(page.getByText('05-Mar-2032')).toHaveCount(0);
  backEnd.answerNext(tachoCards, rowsOf('Tacho Card', '2033-03-05'));
  await press(page, 'Refresh');
  await expect(page.getByText('05-Mar-2033')).toBeInViewport();
});

test.describe('a driver, on 12 March 2025', () => {
  test.use({ clockStart: '2025-03-12T09:00:00Z' });

  test('may work here without an end; a category of the licence is renewed', async ({ page, backEnd }) => {
    backEnd.answerNext('GET /api/drivers/8', {
      answer: {
        driver: { id: 8, user_id: 14, no_limit: '0', immigrant_expiry_date: '01/02/2025' },
      },
    });
    backEnd.answerNext('GET /api/drivers-licences/8', {
      answer: {
        data: [
          { driving_license_category_id: 3, category: { name: 'C' }, expiry_date: '2025-03-20' },
          { driving_license_category_id: 4, category: { name: 'D1' }, expiry_date: null },
        ],
      },
    });
    await signIn(page, 'manager');
    await openMenu(page, 'Document Centre', 'Driver', 'Upload');
    await choose(page, 'Select Driver', 'Mick Walsh');
    await choose(page, /^Type/, 'Document');
    await choose(page, /^Document Type/, 'RTW');
    await pickDay(page, 'Next RTW', '2027-02-01');
    await page.getByRole('checkbox', { name: 'No Limit' }).click();
    await expect(page.getByRole('button', { name: 'Next RTW', exact: true })).toBeDisabled();
    await attach(page, paper('visa.pdf'));
    // An older right to work of the same date isn't taken for one that got lost.
    const upload = 'POST /api/save_driver_document';
    backEnd.answerNext(upload, { status: 503 });
    backEnd.answerNext('GET /api/driver-document-center/14*', {
      answer: { status: 200, initial_data: { initial_immigrant_issue_date: '2025-02-01' } },
    });
    await press(page, 'Upload');
    await expect(page.getByText('Refused by the test')).toBeVisible();
    await press(page, 'OK');
    // Only the answers are lost, here and below: sent again, it would be there twice.
    await loseAnswers(page, 'save_driver_document', 1);
    await press(page, 'Upload');
    await expect(page.getByText('Document Uploaded Successfully!')).toBeVisible();
    const [, sent] = await backEnd.expectReceived(upload, 2);
    expect(fieldsOf(sent)).toEqual({
      type: 'document',
      service: 'immigrant_expiry_date',
      driver_id: '8',
      last_expiry: '01/02/2025',
      next_expiry: '',
      no_limit: 'on',
      file: 'visa.pdf',
    });
    await press(page, 'OK');
    await expect(page.getByRole('heading', { name: 'Driver Documents (Mick Walsh)' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Select Event Type, RTW Document' })).toBeVisible();
    await press(page, 'Back');

    await openMenu(page, 'Document Centre', 'Driver', 'Driver Licence');
    await choose(page, 'Select Driver', 'Mick Walsh');
    await expect(page.getByText('✓  Valid').first()).toBeVisible();
    await press(page, 'Upload document');
    // Only asked if the date isn't on record.
    await choose(page, /^Licence/, 'D1');
    await pickDay(page, 'Last Expiry', '2025-03-01');
    await pickDay(page, 'Next Expiry', '2030-03-01');
    await choose(page, /^Licence/, 'C');
    await expect(page.getByRole('button', { name: 'Last Expiry, 20/03/2025' })).toBeDisabled();
    await pickDay(page, 'Next Expiry', '2030-03-20');
    await loseAnswers(page, 'save_driver_document', 1);
    await press(page, 'Upload');
    await expect(page.getByText('Licence Category Uploaded Successfully!')).toBeVisible();
    const [, , renewal] = await backEnd.expectReceived(upload, 3);
    expect(fieldsOf(renewal)).toEqual({
      type: 'license',
      driver_id: '8',
      category_id: '3',
      last_expiry: '20/03/2025',
      next_expiry: '20/03/2030',
    });
    // The driver's name is known even without the list of drivers.
    backEnd.answerNext('POST /api/drivers-dropdown', { status: 500 });
    await press(page, 'OK');
    await page.getByRole('tab', { name: 'Followup' }).click();
    // The other table has this date, too.
    await expect(page.getByText('20-Mar-2030').last()).toBeInViewport();
  });
});
