import { readFile } from 'node:fs/promises';

import {
  button,
  expect,
  fieldsOf,
  filedOnDevice,
  loseAnswers,
  openMenu,
  press,
  signInToNetwork,
  test,
} from './journey';

test.use({ clockStart: '2025-07-15T12:00:00Z' });

/** The data that a phone adds to its photos, including the place. */
const exif = Buffer.from('ffe100224578696600004d4d002a00000008000101120003000000010006000000000000', 'hex');

test('a post that is refused keeps its words, place and photos until it is out', async ({
  page,
  backEnd,
  standIn,
}) => {
  await signInToNetwork(page);
  await page.getByRole('tab', { name: 'Create' }).click();
  const caption = page.getByPlaceholder("What's happening?");
  await caption.pressSequentially('Hi @jo');
  await press(page, /john_smith/);
  await expect(caption).toHaveValue('Hi @john_smith');
  const [asked] = await backEnd.expectReceived('POST /ai/social_mention_users');
  expect(fieldsOf(asked)).toContain('content=jo');

  await press(page, 'Add place');
  await page.getByPlaceholder('Search for a location...').fill('Leeds');
  await page.getByRole('button', { name: /Leeds/ }).first().click();

  const photo = await readFile('app/assets/images/accident/vehicle.jpg');
  const yard = Buffer.concat([photo.subarray(0, 2), exif, photo.subarray(2)]);
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, 'Add photo')]);
  await chooser.setFiles([
    { name: 'yard.jpg', mimeType: 'image/jpeg', buffer: yard },
    { name: 'truck.GIF', mimeType: 'image/jpeg', buffer: photo },
  ]);
  await expect(button(page, 'Photo 2')).toBeVisible();

  backEnd.answerNext('POST /ai/social_post', { status: 500, answer: { message: 'Too large' } });
  await press(page, 'Post');
  await expect(page.getByText('Too large')).toBeVisible();
  await press(page, 'OK');
  await expect(caption).toHaveValue('Hi @john_smith');
  await expect.poll(async () => (await filedOnDevice(page))['root/social']).toContain('truck');
  await page.reload();
  await page.getByRole('tab', { name: 'Create' }).click();
  await expect(caption).toHaveValue('Hi @john_smith');
  await expect(button(page, 'Remove place')).toBeVisible();
  await expect(button(page, 'Photo 2')).toBeVisible();

  await backEnd.expectReceived('POST /ai/social_feed', 2);
  await press(page, 'Post');
  await expect(caption).toHaveCount(0);
  const [, sent] = await backEnd.expectReceived('POST /ai/social_post', 2);
  expect(fieldsOf(sent)).toEqual([
    'caption=Hi @john_smith',
    'user_id=7',
    expect.stringMatching(/^place_lat=53\./),
    expect.stringMatching(/^place_lon=-1\./),
    expect.stringMatching(/^place=.*Leeds/),
    'post_media=image/jpeg',
    'post_media=image/gif',
  ]);
  const { data } = [...standIn.world.files.values()].find(({ name }) => name === 'yard.jpg')!;
  expect(data.includes('Exif')).toBe(false);
  const frame = data.indexOf(Buffer.from('ffc0', 'hex'));
  expect({ height: data.readUInt16BE(frame + 5), width: data.readUInt16BE(frame + 7) }).toEqual({
    height: 600,
    width: 270,
  });
  const feed = await backEnd.expectReceived('POST /ai/social_feed', 3);
  expect(fieldsOf(feed.at(-1)!)).toContain('page=1');
  await expect(page.getByText('just now').first()).toBeVisible();
});

test('a post and an advert whose answers were lost on the way go out once', async ({ page, backEnd }) => {
  await signInToNetwork(page);
  await page.getByRole('tab', { name: 'Create' }).click();
  await page.getByPlaceholder("What's happening?").fill('Fog on the A66\nMind the bends');
  await loseAnswers(page, 'ai/social_post');
  await press(page, 'Post');
  await expect(page.getByText('No response from server')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'Post');
  await expect(page.getByText('Fog on the A66')).toBeVisible();
  await expect(page.getByText('just now').first()).toBeVisible();
  expect(backEnd.received('POST /ai/social_post')).toHaveLength(1);

  await openMenu(page, 'Jobs', 'Post a job');
  await page.getByLabel('Job Title').fill('Night driver');
  await page.getByLabel('Job Description').fill('Five nights\nHome at weekends');
  await loseAnswers(page, 'ai/social_post_job');
  for (const outcome of ['Failed to create job. Please try again.', 'Job posted successfully!']) {
    await press(page, 'Post');
    await expect(page.getByText(outcome)).toBeVisible();
    await press(page, 'OK');
  }
  expect(backEnd.received('POST /ai/social_post_job')).toHaveLength(1);
});

test('an application needs a phone number, and a page can’t apply', async ({ page, backEnd }) => {
  await signInToNetwork(page);
  const advert = page.getByText('Class 1 night driver, Leeds').filter({ visible: true });
  await expect(page.getByText('Active', { exact: true }).first()).toBeVisible();
  await expect(page.getByText('1 applicant', { exact: true }).first()).toBeVisible();
  await advert.click();
  await press(page, 'Apply Now');
  await expect(page.getByText('Phone Number Required')).toBeVisible();
  expect(backEnd.received('POST /ai/social_job_apply')).toEqual([]);

  await press(page, 'Add Phone');
  await page.getByLabel('Phone', { exact: true }).fill('07700900123');
  await press(page, 'Done');
  await press(page, 'OK');
  await backEnd.expectReceived('POST /ai/social_job_detail', 2);
  await press(page, 'Apply Now');
  await expect(page.getByText('Application Submitted!')).toBeVisible();
  const [application] = await backEnd.expectReceived('POST /ai/social_job_apply');
  expect(fieldsOf(application)).toEqual(['user_id=7', 'jobb_id=5']);
  await press(page, 'Got it!');
  await expect(page.getByText('Already Applied')).toBeVisible();

  await press(page, 'Back');
  await openMenu(page, 'Jobs');
  await page.getByText('Class 2 driver, days').click();
  const accept = backEnd.holdNext('POST /ai/social_job_apply');
  await press(page, 'Apply Now');
  await press(page, 'Back');
  await expect(button(page, 'Apply Now')).toBeHidden();
  accept();
  await expect(page.getByText(/^Class 2 driver, days.*: Application Submitted!$/)).toBeVisible();

  await press(page, 'Back');
  await press(page, 'Pages');
  await press(page, 'Switch now');
  await advert.click();
  await expect(page.getByText('Job Details')).toBeVisible();
  await expect(page.getByText(/Already Applied|Apply Now/).filter({ visible: true })).toHaveCount(0);

  await press(page, 'Back');
  await openMenu(page, 'Jobs');
  const lastListing = () => fieldsOf(backEnd.received('POST /ai/social_job_listing').at(-1)!);
  await expect.poll(lastListing).toEqual(['user_id=70', 'type=1']);
  await expect(page.getByText('You posted this job')).toBeVisible();
  await expect(page.getByRole('tab').filter({ visible: true })).toHaveCount(0);
});
