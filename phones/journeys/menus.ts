import assert from 'node:assert/strict';
import { describe } from 'node:test';

import { onAndroid, signIn, type Journey } from '../journey';
import type { Phone } from '../phone';

const isMenuOpen = (phone: Phone) => phone.find('Close drawer') && !phone.find('Menu');
const seeMenu = (phone: Phone) => phone.until('The menu', () => isMenuOpen(phone));

/** Entries that open no screen of the account. */
const passedBy = /^(Home|Community|NEW|Delete Account)$/;

const buttons = (phone: Phone) => phone.buttons().map(({ name }) => name);

/** The buttons between a group and the entry after it. */
function membersOf(phone: Phone, group: string, next?: string) {
  const names = buttons(phone);
  const at = names.lastIndexOf(group);
  const members = names.slice(at + 1, next ? names.indexOf(next, at + 1) : undefined);
  return at >= 0 && members.length > 0 && members;
}

/** Waits until the screen has everything that it asked the back end for. */
async function isLoaded(phone: Phone) {
  for (const request of [...phone.requests])
    await phone.until(`An answer to ${request.line}`, () => request.status);
  await phone.until('The end of the loading', () => !phone.find('Loading'));
}

async function leave(phone: Phone) {
  // Some screens open a window at once, which has to be closed first.
  if (phone.hasWindow()) {
    phone.goBack();
    await phone.until('What lay under it', () => !phone.hasWindow() && phone.find(/^(Back|Close drawer)$/));
  }
  if (!isMenuOpen(phone)) phone.goBack();
  await seeMenu(phone);
}

/** Opens each entry, or for a group each entry in it, and gives the number of screens. */
async function openEach({ phone, device }: Pick<Journey, 'phone' | 'device'>, entries: string[]) {
  let screens = 0;
  for (const entry of entries.filter(name => !passedBy.test(name))) {
    const isGroup = phone.find(entry)?.state.expanded !== undefined;
    const next = buttons(phone)[buttons(phone).lastIndexOf(entry) + 1];
    const websites = device.opened.length;
    await phone.press(entry);
    if (isGroup) {
      const members = await phone.until(`What belongs to "${entry}"`, () => membersOf(phone, entry, next));
      screens += await openEach({ phone, device }, members);
      continue;
    }
    const isWebsite = () => device.opened.length > websites;
    await phone.until(`What "${entry}" leads to`, () => isWebsite() || phone.find(/^(Back|Close)$/));
    if (isWebsite()) continue;
    await isLoaded(phone);
    await leave(phone);
    screens++;
  }
  return screens;
}

describe('The side menu', { concurrency: true }, () => {
  for (const who of ['driver', 'manager', 'client', 'installer'])
    onAndroid(`every entry in the menu of the ${who} opens, and the back button leaves it`, async journey => {
      const { phone } = journey;
      await signIn(phone, who);
      await phone.press('Menu');
      await seeMenu(phone);
      const names = buttons(phone);
      const screens = await openEach(journey, names.slice(names.indexOf('Home')));
      assert(screens > 8, `There were ${screens} screens only.`);
    });
});
