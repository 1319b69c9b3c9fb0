import type { Page } from '@playwright/test';
import jpeg from 'jpeg-js';

import { middle, press, signIn, withApp, type Measurement, type OpenApp } from './app';
import { typingRatio } from './keysToPaint';
import { longestPause } from './longestPause';

const rounds = 9;

/** A photo as large as the app sends them, different for each seed. */
function takePhoto(seed: number): Buffer {
  const [width, height] = [600, 1000];
  const data = Buffer.alloc(width * height * 4);
  for (let i = 0; i < data.length; i++) data[i] = ((i >> 4) * (seed + 3)) ^ (i * 31);
  return jpeg.encode({ width, height, data }, 80).data;
}

/** Opens a check with this many questions, each with a photo and a note. */
async function openCheck({ newPage, world, control }: OpenApp, size: number): Promise<Page> {
  const form = world.forms.find(({ name }) => name === 'Vehicle End Checks')!;
  const [photoQuestion] = form.questions;
  form.questions = Array.from({ length: size }, (_, i) => ({ ...photoQuestion, id: i + 1 }));
  control.addRule({
    match: { path: '/api/save-report-v2' },
    status: 422,
    answer: { message: 'Once more' },
    times: 'always',
  });

  const page = await newPage();
  await signIn(page, 'driver');
  await press(page, 'Vehicle Checks', 'YJ21 KLM');
  await page.getByText(form.name).click();
  await page.getByText(`Answered: 0 / ${size}`).waitFor();
  return page;
}

async function photographAll(page: Page, size: number) {
  const thumbnails = page.getByRole('button', { name: 'View photo' });
  for (let i = 0; i < size; i++) {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Upload Image' }).nth(i).click();
    const buffer = takePhoto(i);
    await (await chooser).setFiles({ name: `${i}.jpg`, mimeType: 'image/jpeg', buffer });
    await thumbnails.nth(i).waitFor();
  }
}

type Submission = { wait: number; pause: number };

/** Submits the check. It is refused, so that it can be submitted again. */
async function submit(page: Page): Promise<Submission> {
  await page.bringToFront();
  const ok = page.getByRole('button', { name: 'Ok', exact: true });
  if (!(await ok.isVisible())) await page.getByRole('button', { name: 'Submit Report' }).click();
  await ok.waitFor();
  await page.waitForTimeout(1000);
  const wait = page.evaluate(async () => {
    let pressed = 0;
    document.addEventListener('click', () => (pressed = performance.now()), { capture: true, once: true });
    while (!document.body.textContent.includes('Please wait...!')) await new Promise(requestAnimationFrame);
    return performance.now() - pressed;
  });
  const pause = await longestPause(page, async () => {
    await ok.click();
    await page.getByText('Once more').waitFor();
  });
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  return { wait: await wait, pause };
}

/** Both checks are measured in turns, so that a busy machine affects them alike. */
export default function measureCheckForm(): Promise<Measurement[]> {
  return withApp(async app => {
    const small = await openCheck(app, 3);
    const large = await openCheck(app, 60);
    await photographAll(large, 60);

    const checks = [large, small];
    const submissions: Submission[][] = [[], []];
    const note = (page: Page) => page.getByLabel('Report Defect').nth(1);
    const typing = await typingRatio(note(large), note(small));
    await photographAll(small, 3);
    for (let round = 0; round < rounds; round++)
      for (const [i, page] of checks.entries()) submissions[i].push(await submit(page));

    const ratioOf = ([ofLarge, ofSmall]: number[][]) => middle(ofLarge) / middle(ofSmall);
    const partOf = (part: keyof Submission) => submissions.map(ones => ones.map(one => one[part]));
    const name = 'a check of 60 questions with 60 photos, against one of 3';
    return [
      { name: `From key to paint in the note of ${name}`, ratio: typing, goal: 1.5 },
      { name: `From "Ok" to "Please wait" in ${name}`, ratio: ratioOf(partOf('wait')), goal: 1.5 },
      { name: `Longest pause while submitting ${name}`, ratio: ratioOf(partOf('pause')), goal: 5 },
    ];
  });
}
