import assert from 'node:assert/strict';
import { describe } from 'node:test';

import { demoPassword } from '../../backend/domains/accounts';
import { demoMember } from '../../backend/domains/socialSeed';
import { onBothPhones, openMenu } from '../journey';

describe('The drivers’ network', { concurrency: true }, () => {
  onBothPhones('every tab opens, a photo is posted and a comment written', async ({ phone, backEnd }) => {
    await phone.press('Get Started');
    await phone.press('Community');
    await phone.press('Continue');
    await phone.fill('Email', demoMember);
    await phone.fill('Password', demoPassword);
    await phone.press('Login');
    for (const tab of ['Search', 'Saved', 'Notifications', 'Profile', 'Home', 'Create'])
      await phone.press(tab);

    await phone.fill("What's happening?", 'Fog on the A66');
    await phone.press('Take photo');
    await phone.see('Photo 1');
    await phone.press('Post');
    await phone.see('Fog on the A66');
    const [{ parts = [] }] = backEnd.received('POST /ai/social_post');
    assert.equal(parts.find(({ name }) => name === 'post_media')?.file?.type, 'image/jpeg');

    await phone.press('Comment', 0);
    await phone.fill('Your comment', 'Mind the bends');
    await phone.press('Post');
    await phone.see('Mind the bends');
    await phone.press('Back');
    await openMenu(phone, 'Jobs', 'Class 1 night driver, Leeds', 'Apply Now', 'Add Phone');
    await phone.see('Edit profile');
  });
});
