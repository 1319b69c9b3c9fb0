import type { Page } from '@playwright/test';

import { button, expect, press, signInToNetwork, test } from './journey';

test.use({ clockStart: '2025-07-15T12:00:00Z' });

/** Ben's comment 5 stands below it, with 12 answers. */
const post = 'Passed my Class 1';

const field = (page: Page) => page.getByLabel('Your comment');
const rowOf = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

test('a comment that isn’t taken comes back, and answers a thread that is read to its end', async ({
  page,
  backEnd,
}) => {
  await signInToNetwork(page);
  await page.getByText(post).click();
  await expect(rowOf(page, 'Welcome to the club!')).toBeVisible();

  backEnd.answerNext('POST /ai/social_post_comment', { delayMs: 1500, status: 500 });
  await field(page).fill('Well done');
  await press(page, 'Post');
  await expect(rowOf(page, 'Well done')).toBeVisible();
  await expect(page.getByText('Sending...')).toBeVisible();
  await field(page).pressSequentially('!');
  await expect(button(page, 'Post')).toBeDisabled();
  await expect(field(page)).toHaveValue('Well done!');
  await expect(page.getByText('Sending...')).toBeHidden();
  await expect(rowOf(page, 'Well done')).toBeHidden();

  await press(page, 'View 12 replies');
  await expect(rowOf(page, 'Terrifying, then easy, then over.')).toBeVisible();
  await page.getByText('Reply', { exact: true }).nth(1).click();
  await expect(page.getByText('Replying to rosa_marsh')).toBeVisible();
  await press(page, 'Post');
  const [, sent] = await backEnd.expectReceived('POST /ai/social_post_comment', 2);
  expect(sent.parts).toEqual([
    { name: 'post_id', value: '39' },
    { name: 'user_id', value: '7' },
    { name: 'comment', value: 'Well done!' },
    { name: 'parent_comment_id', value: '5' },
  ]);

  await press(page, 'Load more replies...');
  await expect(button(page, 'Load more replies...')).toBeHidden();
  // Of two comments and 13 answers.
  await expect(page.getByRole('button', { name: 'Reply', exact: true })).toHaveCount(2 + 13);
  await expect(rowOf(page, 'Well done!')).toHaveCount(1);
});
