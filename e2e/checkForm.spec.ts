import type { Page } from '@playwright/test';

import type { StandIn } from '../backend/createServer';
import type { CheckQuestion } from '../app/records/checks';
import { isBackEnd } from '../backend/core/webApp';
import {
  button,
  chooseFiles,
  expect,
  filedOnDevice,
  logIn,
  press,
  pressTwice,
  signIn,
  test,
} from './journey';

const lorry = 'YJ21 KLM';

const question = (id: number, question_text: string, more: Partial<CheckQuestion> = {}): CheckQuestion => ({
  id,
  question_text,
  additional: 0,
  ...more,
});

/** Replaces the lorry's check form by a short one. */
function shortenForm({ world }: StandIn) {
  Object.assign(world.forms[0], {
    name: 'Vehicle Start Checks',
    questions: [
      question(11, 'Lights'),
      question(12, 'Tyres', { additional: 1, vehicles: [1] }),
      question(13, 'Tail lift', { additional: 1, vehicles: [2] }),
      question(14, 'Horn', { show_na_btn: 'Y' }),
    ],
    na_questions: [14],
  });
}

async function openForm(page: Page, form: string) {
  await signIn(page, 'driver');
  await press(page, 'Vehicle Checks');
  await press(page, lorry);
  await page.getByText(form).click();
}

async function passSteps(page: Page) {
  // Digit by digit, as a driver types: the field has to keep the keyboard.
  await page.getByLabel('Odometer Reading').pressSequentially('121100');
  await expect(page.getByLabel('Odometer Reading')).toHaveValue('121100');
  await page.getByText('Yes', { exact: true }).click();
  await page.getByPlaceholder('Trailer Number').fill('TR55');
  await press(page, 'Start Report Form');
  await press(page, 'Next step');
}

const answers = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const home = (page: Page) => page.getByRole('slider', { name: 'Slide to Clock in' });

/** Answers a check up to the last confirmation. */
async function answerWithoutDefect(page: Page, standIn: StandIn) {
  shortenForm(standIn);
  await openForm(page, 'Vehicle Start Checks');
  await passSteps(page);
  await answers(page, 'Okay').nth(0).click();
  await answers(page, 'Okay').nth(1).click();
  await press(page, 'Submit Report');
}

const submittedCheck = {
  vehicle_id: '1',
  client_id: 7,
  form_id: 1,
  odometer_reading: 121100,
  trailer_no: 'TR55',
  is_trailer: 'Y',
  trailer_image: null,
  adblue_level: '0',
  fuel_level: '0',
  lat: 53.7997,
  long: -1.5492,
  timer: expect.stringMatching(/^00:00:\d\d$/),
  questions: [
    expect.objectContaining({ id: 11, action: 'yes', picture: '', description: '' }),
    expect.objectContaining({ id: 12, action: 'no', picture: '', description: 'Cut in sidewall' }),
    expect.objectContaining({ id: 14, question_text: 'Horn', action: 'n/a' }),
  ],
};

test('a whole check, refused once, is submitted with every answer', async ({ page, backEnd, standIn }) => {
  shortenForm(standIn);
  await openForm(page, 'Vehicle Start Checks');
  await passSteps(page);

  await expect(page.getByText('Answered: 1 / 3')).toBeVisible();
  await expect(page.getByText('Tail lift')).toBeHidden();
  await answers(page, 'Okay').nth(0).click();
  await answers(page, 'Not Okay').nth(1).click();
  await expect(page.getByText('Answered: 3 / 3')).toBeVisible();
  await press(page, 'Submit Report');
  await expect(page.getByText('Confirm!')).toBeHidden();
  await page.getByLabel('Report Defect').fill('Cut in sidewall');

  backEnd.answerNext('POST /api/save-report-v2', {
    status: 422,
    answer: { message: 'The vehicle is off the road.' },
  });
  await press(page, 'Submit Report');
  await press(page, 'Ok');
  await expect(page.getByText('The vehicle is off the road.')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'Ok');
  await expect(page.getByText('Report Submitted')).toBeVisible();
  await expect(home(page)).toBeVisible();
  const [, { body }] = await backEnd.expectReceived('POST /api/save-report-v2', 2);
  expect(body).toEqual(submittedCheck);
});

test('a check without a connection waits on the device and is sent once', async ({
  page,
  backEnd,
  standIn,
  network,
}) => {
  shortenForm(standIn);
  await openForm(page, 'Vehicle Start Checks');
  await passSteps(page);
  await answers(page, 'Okay').nth(0).click();
  await answers(page, 'Not Okay').nth(1).click();
  await page.getByLabel('Report Defect').fill('Cut in sidewall');
  await press(page, 'Submit Report');
  await network.off();
  await press(page, 'Ok');
  await expect(page.getByText('Report Submitted')).toBeVisible();
  await expect(home(page)).toBeVisible();

  await page.reload();
  await expect(home(page)).toBeVisible();
  await press(page, 'Menu');
  await press(page, 'Offline Reports Requests 1');
  await expect(page.getByText('Defect Report YJ21 KLM')).toBeVisible();
  await expect(page.getByText('Waiting')).toBeVisible();
  await expect(page.getByText('Type: Vehicle Start Checks')).toBeVisible();
  expect(backEnd.received('POST /api/save-report-v2')).toEqual([]);

  await network.on();
  await expect(page.getByText('Type: Vehicle Start Checks')).toBeHidden();
  const [{ body }] = await backEnd.expectReceived('POST /api/save-report-v2');
  expect(body).toEqual(submittedCheck);
});

test('a check is safe at the press, and isn’t offered again after a restart', async ({
  page,
  backEnd,
  standIn,
}) => {
  await answerWithoutDefect(page, standIn);
  // The position never comes: the app looks for it for 15 seconds, and the phone may close the app meanwhile.
  await page.evaluate(() => (navigator.geolocation.getCurrentPosition = () => undefined));
  await press(page, 'Ok');
  await expect.poll(async () => (await filedOnDevice(page))['root/app']).toContain('save-report-v2');

  await page.reload();
  await expect(home(page)).toBeVisible();
  const [{ body }] = await backEnd.expectReceived('POST /api/save-report-v2');
  const okay = expect.objectContaining({ action: 'yes' });
  const questions = [okay, okay, expect.objectContaining({ action: 'n/a' })];
  expect(body).toEqual({ ...submittedCheck, lat: '', long: '', questions });
});

test.describe('on a weak link', () => {
  test.use({ clockStart: '2025-03-05T09:00:00Z' });

  test('a check counts as submitted before the back end answers', async ({ page, backEnd, standIn }) => {
    await answerWithoutDefect(page, standIn);
    const answer = backEnd.holdNext('POST /api/save-report-v2');
    await press(page, 'Ok');
    await backEnd.expectReceived('POST /api/save-report-v2');
    await page.clock.fastForward(15_000);
    await expect(page.getByText('Report Submitted')).toBeVisible();
    await expect(home(page)).toBeVisible();
    await press(page, 'Menu');
    await press(page, 'Offline Reports Requests 1');
    answer();
    await expect(page.getByText('No Data Found')).toBeVisible();
    await backEnd.expectReceived('POST /api/save-report-v2');
  });

  test('a check is done with what the device has while every answer is held back', async ({
    page,
    standIn,
  }) => {
    shortenForm(standIn);
    // The driver signs in at the office, and makes the first check elsewhere.
    await signIn(page, 'driver');
    await expect.poll(async () => JSON.stringify(await filedOnDevice(page))).toContain('Tail lift');

    // Cancelled before they leave the browser, which only has six connections to a server: the page's own files need them,
    // too.
    await page.route(
      url => isBackEnd(url.pathname),
      () => undefined,
    );
    await page.reload();
    await press(page, 'Vehicle Checks');
    await press(page, lorry);
    await page.getByText('Vehicle Start Checks').click();
    await passSteps(page);
    await answers(page, 'Okay').nth(0).click();
    await answers(page, 'Okay').nth(1).click();
    await press(page, 'Submit Report');
    await press(page, 'Ok');
    const submitted = page.getByText('Report Submitted');
    await expect(async () => {
      await page.clock.fastForward(3000);
      await expect(submitted).toBeVisible({ timeout: 1000 });
    }).toPass();
    await expect(home(page)).toBeVisible();
    await press(page, 'Menu');
    await press(page, 'Offline Reports Requests 1');
    await expect(page.getByText(`Defect Report ${lorry}`)).toBeVisible();
  });
});

test('an answer that was left out is brought back into view and marked for a moment', async ({ page }) => {
  await openForm(page, 'Vehicle Start Checks');
  await passSteps(page);
  await answers(page, 'Okay').first().click();
  await answers(page, 'Okay').last().click();
  const leftOut = page.getByText('Windscreen wipers and washers');
  await expect(leftOut).not.toBeInViewport();
  await press(page, 'Submit Report');
  await expect(leftOut).toBeInViewport();
  const mark = page.getByText('!', { exact: true });
  await expect(mark).toBeInViewport();
  await expect(mark).toBeHidden();
});

test('a photo that must show the front is looked at before it counts', async ({ page, backEnd, standIn }) => {
  standIn.world.forms[3].questions.splice(1);
  await openForm(page, 'Vehicle End Checks');
  const thumbnail = button(page, 'View photo');
  const photograph = () => chooseFiles(page, 'Upload Image');

  const refuse = backEnd.holdNext('POST /ai/getIntention', { answer: { response: 'No' } });
  await photograph();
  await expect(button(page, 'Loading...')).toBeDisabled();
  refuse();
  await expect(page.getByText('Please upload a valid image')).toBeVisible();
  await expect(thumbnail).toBeHidden();
  await press(page, 'Submit Report');
  await expect(page.getByText('Confirm!')).toBeHidden();

  await photograph();
  await expect(thumbnail).toBeVisible();
  await press(page, 'Submit Report');
  await press(page, 'Ok');
  await expect(home(page)).toBeVisible();
  const [{ parts }] = await backEnd.expectReceived('POST /ai/getIntention', 2);
  expect(parts).toEqual([
    { name: 'question', value: 'Photo of the front' },
    {
      name: 'image',
      file: {
        name: expect.stringMatching(/^chatmessage.+\.jpg$/),
        type: 'image/jpeg',
        size: expect.any(Number),
      },
    },
  ]);
  const [{ body }] = await backEnd.expectReceived('POST /api/save-report-v2');
  expect(body).toMatchObject({
    questions: [{ action: 'yes', picture: expect.stringMatching(/^data:image\/jpeg;base64, \/9j/) }],
  });
});

test('question by question, an answer leads on to the trailer’s own form', async ({
  page,
  backEnd,
  standIn,
}) => {
  shortenForm(standIn);
  const [form, , trailerForm] = standIn.world.forms;
  Object.assign(form.questions[0], { linked_form_type: 2, linked_form: trailerForm.id });
  trailerForm.questions.splice(1);
  await openForm(page, 'Vehicle Start Checks');
  await passSteps(page);

  await page.getByRole('switch', { name: 'Switch to Classic View' }).click();
  await expect(page.getByText('Question 1/3')).toBeVisible();
  await expect(button(page, 'Next step')).toBeDisabled();
  await answers(page, 'Not Okay').click();
  await page.getByPlaceholder('Enter Defects Here').fill('Left one out');
  await press(page, 'Next step');
  await answers(page, 'Okay').click();
  await press(page, 'Next step');
  await answers(page, 'Not Okay').click();
  await page.getByPlaceholder('Enter Defects Here').fill('Silent');

  // Going back to a defect neither removes it nor makes it "not applicable".
  await pressTwice(button(page, 'Prev step'));
  await expect(page.getByText('Question 2/3')).toBeVisible();
  await pressTwice(button(page, 'Next step'));
  await expect(page.getByPlaceholder('Enter Defects Here')).toHaveValue('Silent');

  // An answer that was changed in the other view needs its note here, too.
  await page.getByRole('switch', { name: 'Switch to Modern View' }).click();
  await answers(page, 'Not Okay').nth(1).click();
  await page.getByRole('switch', { name: 'Switch to Classic View' }).click();
  await press(page, 'Submit');
  await expect(page.getByText('Question 2/3')).toBeVisible();
  await answers(page, 'Okay').click();
  await press(page, 'Next step');
  await press(page, 'Submit');
  await press(page, 'Ok');

  await expect(page.getByText('Question 1/1')).toBeVisible();
  await answers(page, 'Okay').click();
  await press(page, 'Submit');
  await press(page, 'Ok');
  await expect(home(page)).toBeVisible();
  const [first, second] = await backEnd.expectReceived('POST /api/save-report-v2', 2);
  const actions = [{ action: 'no' }, { action: 'yes' }, { action: 'no', description: 'Silent' }];
  expect(first.body).toMatchObject({ form_id: 1, questions: actions });
  expect(second.body).toMatchObject({ form_id: 3, odometer_reading: 121100, questions: [{ action: 'yes' }] });
});

test('a check outlives a restart and a refused token, and shows to its driver alone', async ({
  page,
  backEnd,
  standIn,
}) => {
  // Otherwise the letter would open before his home.
  backEnd.setUser('mwalsh', { infringements_letter: null });
  shortenForm(standIn);
  await openForm(page, 'Vehicle Start Checks');
  await passSteps(page);
  await answers(page, 'Not Okay').nth(1).click();
  const defect = page.getByLabel('Report Defect');
  await defect.fill('Cut in sidewall');
  const filed = async () => JSON.stringify(await filedOnDevice(page));
  await expect.poll(filed).toContain('Cut in sidewall');

  await page.reload();
  await expect(defect).toHaveValue('Cut in sidewall');
  await expect(page.getByText('Answered: 2 / 3')).toBeVisible();
  // The steps before the check are still there, to correct a reading.
  await press(page, 'Back');
  await press(page, 'Prev step');
  await expect(page.getByPlaceholder('Trailer Number')).toHaveValue('TR55');
  await page.getByLabel('Odometer Reading').fill('121050');
  await press(page, 'Start Report Form');
  await press(page, 'Next step');
  await expect(defect).toHaveValue('Cut in sidewall');

  backEnd.answerNext('GET /api/get-user-data', { status: 401, answer: { message: 'Unauthenticated.' } });
  await expect.poll(filed).toContain('121050');
  await page.reload();
  await expect(page.getByText('Unauthorized Access')).toBeVisible();
  await press(page, 'OK');
  await logIn(page, 'mwalsh');
  await expect(home(page)).toBeVisible();
  await expect(defect).toBeHidden();

  await press(page, /Mick Walsh$/);
  await press(page, 'Add Account');
  standIn.world.infringements.find(({ driverId }) => driverId === 11)!.isSigned = false;
  await logIn(page, 'driver');
  await expect(defect).toHaveValue('Cut in sidewall');
  await expect(page.getByText('121050')).toBeVisible();
  await answers(page, 'Okay').nth(0).click();
  await press(page, 'Submit Report');
  await press(page, 'Ok');
  // A letter has let the check go first.
  await expect(page.getByRole('heading', { name: 'Infringements' })).toBeVisible();
  await press(page, 'Close');
  await expect(home(page)).toBeVisible();
  const [{ body, account }] = await backEnd.expectReceived('POST /api/save-report-v2');
  expect(account).toBe('driver');
  expect(body).toEqual({ ...submittedCheck, odometer_reading: 121050 });
});
