import type { Page } from '@playwright/test';

import { profileNamed } from '../backend/domains/social';
import {
  button,
  chooseFiles,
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

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

test('a private profile opens to whom it lets follow, and a request to follow waits for its answer', async ({
  page,
  standIn,
  backEnd,
}) => {
  profileNamed(standIn.world, 'ben_cole').isPrivate = true;
  profileNamed(standIn.world, 'samira_h').approvesAtOnce = false;
  await signInToNetwork(page);
  await openTab(page, 'Search');
  await page.getByPlaceholder('Search...').pressSequentially('ben');
  await press(page, /Ben Cole/);
  const [search] = await backEnd.expectReceived('POST /ai/social_search');
  expect(fieldsOf(search)).toEqual(expect.arrayContaining(['content=ben', 'type=1']));

  await expect(page.getByText('This profile is private')).toBeVisible();
  const tabsOfProfile = page.getByRole('tab', { name: /^(Posts|Replies|Media|Reposts)$/ });
  await expect(tabsOfProfile).toHaveCount(0);
  // As with gloves: the second press may come after the answer.
  await button(page, 'Follow').dblclick({ delay: 200 });
  await expect(button(page, 'Following')).toBeVisible();
  await expect(tabsOfProfile).toHaveCount(4);
  const [follow] = await backEnd.expectReceived('POST /ai/social_follow_unfollow');
  expect(fieldsOf(follow)).toEqual(['follow_id=9', 'type=1', 'user_id=7']);
  await press(page, 'Back');

  await page.getByPlaceholder('Search...').fill('samira');
  await press(page, /Samira Hussain/);
  await press(page, 'Follow');
  await expect(page.getByText('Your request to follow was sent')).toBeVisible();
  await expect(button(page, 'Follow')).toBeVisible();
  await press(page, 'Back');

  await openTab(page, 'Notifications');
  const request = page.getByText('Ben Cole started following you');
  await expect(request).toBeVisible();
  const path = 'POST /ai/social_follower_approve_reject';
  backEnd.answerNext(path, { status: 500 });
  const approve = page.getByRole('button', { name: 'Approve' }).first();
  await approve.click();
  await expect(page.getByText('Failed to process follow request')).toBeVisible();
  await press(page, 'OK');
  await expect(request).toBeVisible();
  await approve.click();
  await expect(page.getByText('Follow request approved')).toBeVisible();
  await expect(request).toBeHidden();
  const [, approval] = await backEnd.expectReceived(path, 2);
  expect(fieldsOf(approval)).toEqual([expect.stringMatching(/^notification_id=\d+$/), 'type=1']);
  await press(page, 'OK');

  const another = page.getByText('Harpreet Gill started following you');
  await expect(another).toBeVisible();
  await loseAnswers(page, 'ai/social_follower_approve_reject', 1);
  await approve.click();
  await press(page, 'OK');
  await expect(another).toBeHidden();
});

/** Saves another name for Ann, and leaves before the answer. The function that this gives lets the answer through. */
async function saveAndLeave(page: Page) {
  let letGo = () => {};
  const isHeld = new Promise<void>(resolve => (letGo = resolve));
  await page.route('**/ai/social_profile_update', async route => {
    const response = await route.fetch();
    await isHeld;
    await route.fulfill({ response });
  });
  await openTab(page, 'Profile');
  await press(page, 'Edit profile');
  await page.getByLabel('Full name').fill('Ann Hill');
  const answer = page.waitForResponse('**/ai/social_profile_update');
  await press(page, 'Done');
  await press(page, 'Back');
  await openTab(page, 'Home');
  await press(page, 'Menu');
  return async () => {
    letGo();
    await (await answer).finished();
    // Longer than the app takes to store it.
    await page.waitForTimeout(2000);
  };
}

test('a profile that is saved while its owner signs out signs nobody in', async ({ page }) => {
  await signInToNetwork(page);
  const letGo = await saveAndLeave(page);
  await press(page, 'Sign Out');
  const username = page.getByPlaceholder('Username or Email');
  await expect(username).toBeVisible();
  await letGo();
  await expect(username).toBeVisible();
  await expect(page.getByText('Profile updated successfully')).toBeHidden();

  await page.reload();
  await expect(button(page, 'Continue')).toBeVisible();
  expect(JSON.stringify(await filedOnDevice(page))).not.toContain('Ann Hill');
});

test('a profile that is saved while a page takes over leaves that acting', async ({ page, backEnd }) => {
  await signInToNetwork(page);
  const letGo = await saveAndLeave(page);
  await press(page, 'Pages');
  await press(page, 'Switch now');
  await openTab(page, 'Create');
  const caption = page.getByPlaceholder("What's happening?");
  await caption.fill('Three lorries, one kettle');
  await letGo();
  await expect(caption).toHaveValue('Three lorries, one kettle');
  await press(page, 'Post');
  const [post] = await backEnd.expectReceived('POST /ai/social_post');
  expect(post.account).toBe('reed_haulage');
  expect(fieldsOf(post)).toContain('user_id=70');
});

test('a private profile stays private when its owner saves a phone number on a bad day', async ({
  page,
  standIn,
  backEnd,
}) => {
  profileNamed(standIn.world, 'ann_reed').isPrivate = false;
  const isPrivate = page.getByRole('switch', { name: 'Private profile' });
  const editProfile = async () => {
    await openTab(page, 'Profile');
    await press(page, 'Edit profile');
  };
  await signInToNetwork(page);
  await editProfile();
  await isPrivate.click();
  await press(page, 'Done');
  await press(page, 'OK');
  for (const name of ['Menu', 'Pages', 'Switch now', 'Menu', /Switch back/]) {
    if (name === 'Menu') await openTab(page, 'Home');
    await press(page, name);
  }

  backEnd.answerNext('POST /ai/social_user_info', { status: 500, times: 'always' });
  await editProfile();
  await expect(page.getByText('Failed to load user data. Please try again.')).toBeVisible();
  await expect(isPrivate).toBeChecked();
  await expect(button(page, /^Interests/)).toBeDisabled();
  await page.getByLabel('Phone').fill('07700 900123');
  await press(page, 'Done');
  const [, sent] = await backEnd.expectReceived('POST /ai/social_profile_update', 2);
  expect(fieldsOf(sent)).toEqual(['user_id=7', 'phone=07700 900123']);
});

test('a glove that presses twice does nothing but what it was meant to', async ({
  page,
  standIn,
  backEnd,
}) => {
  const [by, ...others] = ['ann_reed', 'ben_cole', 'john_smith'].map(
    name => profileNamed(standIn.world, name).id,
  );
  standIn.world.social.blocks = others.map(whom => ({ by, whom }));
  // Photos of the feed that never load must not hold up other lists.
  await page.route('**/uploads/road/**', () => undefined);
  await signInToNetwork(page);
  await openTab(page, 'Profile');
  await press(page, 'Blocked');
  await page.getByRole('button', { name: 'Unblock' }).first().dblclick();
  await expect(page.getByText('User has been unblocked')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Unblock' })).toHaveCount(1);
  await press(page, 'Back');

  await press(page, 'Edit profile');
  await press(page, /^Bio/);
  // The field closes, and the switch below moves up.
  await button(page, 'Save').dblclick({ delay: 200 });
  await expect(page.getByRole('button', { name: /^Bio/ })).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Private profile' })).toBeChecked();
  await press(page, 'Cancel');

  await openTab(page, 'Home');
  await openMenu(page, 'Pages', 'Create');
  await chooseFiles(page, 'Tap to add photo');
  await press(page, 'Choose');
  await press(page, 'Next');
  await page.getByPlaceholder('Enter page name').fill('Reed Recovery');
  await press(page, 'Next');
  await page.getByPlaceholder('Enter username').fill('reed_recovery');
  await expect(page.getByText('Username is available')).toBeVisible();
  await button(page, 'Next').dblclick();
  await expect(page.getByText('@reed_recovery')).toBeVisible();
  expect(backEnd.received('POST /ai/social_create_page')).toEqual([]);
  await page.getByRole('button', { name: 'Back' }).first().click();
  await expect(page.getByText('Step 3 of 4')).toBeVisible();
  await press(page, 'Next');
  // The page is made, but the answer gets lost.
  await loseAnswers(page, 'ai/social_create_page');
  await press(page, 'Create Page');
  await expect(page.getByText('No response from server')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'Create Page');
  await expect(page.getByText('Page created successfully!')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByText('Pages you manage')).toBeVisible();
  await expect(page.getByText('@reed_recovery')).toBeVisible();

  const { social } = standIn.world;
  const reed = profileNamed(standIn.world, 'reed_haulage');
  for (let id = 901; id < 912; id++) social.profiles.push({ ...reed, id, username: `page_${id}` });
  await press(page, 'Back');
  await press(page, 'Pages');
  await expect(page.getByText('@page_908')).toBeVisible();
  // The next rows appear where the button was.
  await button(page, 'Load More Pages').dblclick({ delay: 200 });
  await expect(page.getByText('@page_911')).toBeVisible();
});
