import type { Locator, Page } from '@playwright/test';

import { eventTypes, profileNamed } from '../backend/domains/social';
import { button, expect, press, signInToNetwork, test } from './journey';

test.use({ clockStart: '2025-07-15T12:00:00Z' });

const openTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, exact: true }).filter({ visible: true }).last().click();

/** Scrolls until an element appears: lists only draw what is near. */
async function scrollTo(page: Page, wanted: Locator) {
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 700);
    await expect(wanted).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [0] });
}

/** The heart of the post with this text, and its number of likes. */
const heartOf = (page: Page, caption: string) =>
  page
    .getByText(caption)
    .filter({ visible: true })
    .locator('xpath=ancestor::*[.//*[@aria-label="Like"]][1]')
    .getByRole('button', { name: 'Like' });

test('a like shows wherever the post does, and no list loads again for it', async ({ page, backEnd }) => {
  const feedRequests = () =>
    backEnd
      .received('POST /ai/social_feed')
      .map(({ parts }) => parts?.find(({ name }) => name === 'page')?.value);
  const loaded = 'Loaded before the rain came.';
  const heart = heartOf(page, loaded);
  await signInToNetwork(page);

  await scrollTo(page, page.getByText(loaded));
  await expect(page.getByText('1 day ago').filter({ visible: true }).first()).toBeVisible();
  await expect(heart).toHaveText(/4$/);
  await page.getByText(loaded).click();
  await heart.click();
  await expect(heart).toHaveText(/5$/);
  // As if the feed had still moved when the post covered it. Lists settle a moment later.
  await expect(page.getByText(loaded).filter({ visible: true })).toHaveCount(1);
  await page.evaluate(() =>
    document.querySelectorAll('div').forEach(box => {
      if (!box.getClientRects().length) box.dispatchEvent(new Event('scroll'));
    }),
  );
  await page.waitForTimeout(500);
  await press(page, 'Back');
  await page.waitForTimeout(1000);

  await expect(heart).toHaveText(/5$/);
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  await heart.click();
  await expect(heart).toHaveText(/4$/);
  const [, unlike] = await backEnd.expectReceived('POST /ai/social_post_like', 2);
  expect(unlike.parts).toContainEqual({ name: 'type', value: '0' });
  await openTab(page, 'Saved');
  await openTab(page, 'Home');
  await scrollTo(page, page.getByText(loaded));
  await expect(heart).toHaveText(/4$/);

  await scrollTo(page, page.getByText('No more posts to show'));
  // Neither going back nor liking has loaded the first page again.
  expect(feedRequests()).toEqual(['1', '2', '3']);

  await page.reload();
  const first = heartOf(page, 'Sunrise on the M6.');
  backEnd.answerNext('POST /ai/social_post_like', { delayMs: 4000, status: 500 });
  await first.click();
  await openTab(page, 'Saved');
  await openTab(page, 'Home');
  await expect.poll(feedRequests).toEqual(['1', '2', '3', '1', '1']);
  await expect(first).toHaveAttribute('aria-pressed', 'true');
  await expect(first).toHaveAttribute('aria-pressed', 'false');
});

test('in the morning the feed begins with what is new, and the notifications have it too', async ({
  page,
  standIn,
  network,
}) => {
  const { social } = standIn.world;
  const news = page.getByText('Ice on the A9 this morning.');
  const notice = page.getByText('Samira Hussain started following you');
  await signInToNetwork(page);
  const read = page.getByText('Loaded before the rain came.');
  await scrollTo(page, read);

  social.posts.unshift({ ...social.posts[0], id: 9001, caption: 'Ice on the A9 this morning.' });
  const lookAway = async (hours: number) => {
    await page.evaluate(() => dispatchEvent(new Event('pagehide')));
    await page.clock.fastForward(hours * 3_600_000);
    await page.evaluate(() => dispatchEvent(new Event('pageshow')));
  };
  await lookAway(0.05);
  await page.waitForTimeout(1000);
  await expect(read).toBeInViewport();

  await network.off();
  await lookAway(10);
  await expect(page.getByText('This could not be loaded')).toBeVisible();
  await expect(page.getByText('Sunrise on the M6.')).toBeInViewport();
  await network.on();
  await expect(news).toBeInViewport();
  // Below another tab, too, with pages that were read.
  await scrollTo(page, read);
  await openTab(page, 'Notifications');
  await expect(page.getByText('Ben Cole started following you')).toBeVisible();
  const by = profileNamed(standIn.world, 'samira_h').id;
  social.events.unshift({ id: 9001, to: 7, by, type: eventTypes.follow, created: standIn.world.clock.now() });
  social.posts.unshift({ ...social.posts[0], id: 9002, caption: 'The A9 is clear again.' });
  await lookAway(10);
  await expect(notice).toBeVisible();
  await openTab(page, 'Home');
  await expect(page.getByText('The A9 is clear again.')).toBeInViewport();
  // And below a post.
  await scrollTo(page, read);
  await read.click();
  await expect(page.getByLabel('Your comment')).toBeVisible();
  social.posts.unshift({ ...social.posts[0], id: 9003, caption: 'Snow on the A66.' });
  await lookAway(10);
  await press(page, 'Back');
  await expect(page.getByText('Snow on the A66.')).toBeInViewport();
});

test('people and posts are found, followed and saved', async ({ page, backEnd }) => {
  await signInToNetwork(page);
  await openTab(page, 'Search');
  await page.getByPlaceholder('Search...').fill('ben');
  await press(page, /^Ben Cole/);

  // The list stays where it was while the profile loads again.
  await openTab(page, 'Replies');
  await expect(page.getByText('Congratulations! What was the reversing like?')).toBeVisible();
  await page.getByText('Passed my Class 1 this morning').filter({ visible: true }).first().click();
  await expect(button(page, 'Back')).toBeVisible();
  backEnd.answerNext('POST /ai/social_user_info', { status: 500 });
  await press(page, 'Back');
  await backEnd.expectReceived('POST /ai/social_user_info', 2);
  await expect(page.getByText('Congratulations! What was the reversing like?')).toBeVisible();

  await press(page, 'Back');
  await openTab(page, 'Posts');
  const found = page.getByText('Diesel is down two pence').filter({ visible: true });
  await page.getByPlaceholder('Search...').fill('diesel');
  await expect(found).toBeVisible();
  await press(page, 'Save');
  await openTab(page, 'Saved');
  await expect(found).toBeVisible();
  const answer = backEnd.holdNext('POST /ai/social_post_save');
  await press(page, 'Save');
  await expect(button(page, 'Save')).toHaveAttribute('aria-pressed', 'true');
  answer();
  await expect(page.getByText('No saved posts yet')).toBeVisible();

  await openTab(page, 'Profile');
  await press(page, 'See profiles');
  await press(page, /^Callum Fraser/);
  await press(page, 'Follow');
  await expect(button(page, 'Following')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByText('Callum Fraser').filter({ visible: true })).toHaveCount(0);
  await expect(page.getByText('Suggested Profiles')).toBeVisible();
});
