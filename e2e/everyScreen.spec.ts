import type { Page } from '@playwright/test';

import { eyesOf, type Control } from './eyes';
import { button, expect, press, pressTwice, signIn, signInToNetwork, takesPresses, test } from './journey';

// The smallest phone that drivers have: whatever fits here fits everywhere. At a fixed time, since the samples' order
// changes with the hour, and with it what the walk comes by.
test.use({ viewport: { width: 360, height: 640 }, clockStart: '2026-05-12T06:10:00+01:00' });

/** The folder for a picture of each screen. */
const pictures = process.env.PICTURES;

/**
 * How many steps it goes from menu and home. The first row of a list stands for all, and one button for all that look
 * alike.
 */
const steps = 3;

/**
 * Buttons that aren't pressed: they lead back or out of the account, ask for a file, or change what the next step needs.
 */
const passedBy =
  /^(back|close|cancel|ok|menu|home|log ?out|delete|submit|save|approve|previous|clear|yes|camera|gallery|pull the sheet|switch|community|sign out|drovik|dark mode|light mode)/i;
const waysBack = /^(back|close|close filters|cancel|ok|discard|noted)$/i;
const isEntry = ({ role }: Control) => !['input', 'textarea', 'checkbox', 'switch', 'radio'].includes(role);

/** Goes from screen to screen, presses everything, and collects what is wrong with each. */
async function startWalk(page: Page, who: string) {
  const eyes = await eyesOf(page);
  const faults: Record<string, string[]> = {};
  const seen = new Set<string>();

  async function settle() {
    await takesPresses(page);
    // Goes on after a while: endless waits are found by other journeys.
    await expect(page.locator('[role=progressbar]:not([aria-valuenow])').filter({ visible: true }))
      .toHaveCount(0, { timeout: 5000 })
      .catch(() => undefined);
  }

  /** Checks the visible screen, unless that was done before. Tells whether it was new. */
  async function visit(trail: string[]): Promise<boolean> {
    const place = await eyes.place();
    if (seen.has(place)) return false;
    seen.add(place);
    // The sheet of the manager's home, for one, rises as the screen opens.
    await eyes.rest();
    const name = trail.join(' > ').replace(/\s+/g, ' ');
    const file = `${who} ${seen.size} ${name.replace(/[^\w >]/g, '')}.png`;
    if (pictures) await page.screenshot({ path: `${pictures}/${file}` });
    const found = await eyes.findFaults();
    if (found.length) faults[name] = found;
    return true;
  }

  /** Goes back to a place, but stays at one that lies further back: a choice may have led there. */
  async function goBack(place: string, behind: string[] = []): Promise<boolean> {
    for (let tries = 0; tries < 5; tries++) {
      const here = await eyes.place();
      if (here === place || behind.includes(here)) return here === place;
      const way = (await eyes.controls()).findLast(
        control => isEntry(control) && waysBack.test(control.name),
      );
      if (way) await eyes.press(way);
      else await page.keyboard.press('Escape');
      await settle();
    }
    return (await eyes.place()) === place;
  }

  /** Presses one of each kind of button, and goes on from whatever that opens. */
  async function explore(trail: string[], stepsLeft: number, behind: string[] = []) {
    const place = await eyes.place();
    const looks = new Set<string>();
    for (const control of await eyes.controls()) {
      if (looks.has(control.look) || !isEntry(control) || passedBy.test(control.name)) continue;
      looks.add(control.look);
      await eyes.press(control);
      await settle();
      const here = await eyes.place();
      if (here === place) continue;
      if (behind.includes(here)) return;
      const next = [...trail, control.name.slice(0, 30)];
      if ((await visit(next)) && stepsLeft > 1) await explore(next, stepsLeft - 1, [...behind, place]);
      if (!(await goBack(place, behind))) return;
    }
  }

  async function openMenu() {
    await page.goto('/');
    await press(page, 'Menu');
    await expect(button(page, 'Home')).toBeInViewport();
    await settle();
  }

  /** Presses each entry once, and returns the last one. Groups unfold at their place. */
  async function exploreMenu(): Promise<string | undefined> {
    await openMenu();
    await visit(['Menu']);
    const menu = await eyes.place();
    const done = new Set<string>();
    const unfolded = new Set<string>();
    let last: string | undefined;
    for (;;) {
      let group = '';
      const entry = (await eyes.controls()).find(({ name, isOpen }) => {
        if (isOpen === undefined) return !done.has(`${group} > ${name}`) && !passedBy.test(name);
        group = name;
        return !isOpen && !unfolded.has(name);
      });
      if (!entry) return last;
      await eyes.press(entry);
      await settle();
      if (entry.isOpen !== undefined) {
        unfolded.add(entry.name);
        await page.waitForTimeout(400);
        continue;
      }
      last = entry.name;
      done.add(`${group} > ${last}`);
      if ((await eyes.place()) === menu) continue;
      const trail = ['Menu', group, last];
      if (await visit(trail)) await explore(trail, steps - 1, [menu]);
      if (await goBack(menu)) continue;
      await openMenu();
      unfolded.clear();
    }
  }

  return { settle, visit, explore, exploreMenu, faults, seen };
}

test('what stands before the login can be read, hit and heard', async ({ page }) => {
  const walk = await startWalk(page, 'nobody');
  await page.goto('/');
  await page.getByText('Get Started').waitFor();
  await walk.settle();
  await walk.visit(['Start']);
  await walk.explore(['Start'], 2);
  expect(walk.seen.size).toBe(3);
  expect(walk.faults).toEqual({});
});

for (const role of ['driver', 'manager', 'installer'])
  for (const start of ['home', 'menu'])
    test(`whatever the ${start} leads a ${role} to can be read, hit and heard`, async ({ page, context }) => {
      test.setTimeout(900_000);
      // Websites open in new windows, which are closed.
      context.on('page', opened => void opened.close());
      const walk = await startWalk(page, `${role} ${start}`);
      await signIn(page, role);
      await page.getByRole('button', { name: 'Menu' }).waitFor();
      await walk.settle();
      if (start === 'home') {
        await walk.visit(['Home']);
        await walk.explore(['Home'], steps);
      } else expect(await walk.exploreMenu()).toBe('Help');
      expect(walk.seen.size).toBeGreaterThan(5);
      expect(walk.faults).toEqual({});
    });

for (const mode of ['light', 'dark'])
  test(`the drivers’ network can be read, hit and heard in its ${mode} mode`, async ({ page }) => {
    test.setTimeout(300_000);
    const walk = await startWalk(page, mode);
    async function look(...trail: string[]) {
      await walk.settle();
      await walk.visit(trail);
    }
    await signInToNetwork(page);
    await press(page, 'Menu');
    if (mode === 'dark') {
      await pressTwice(button(page, 'Dark Mode'));
      await expect(button(page, 'Light Mode')).toBeVisible();
    }
    await look('Menu');
    await press(page, 'Pages');
    await look('Pages');
    await press(page, 'Create');
    await look('Create Page');
    await press(page, 'Back');
    // Each page of the network leads to another profile.
    await press(page, 'Back');
    await press(page, 'Jobs');
    await look('Jobs');
    await walk.explore(['Jobs'], 1);
    await press(page, 'Back');
    await press(page, 'Back');
    await page.getByRole('tab', { name: 'Create' }).click();
    await look('New post');
    await press(page, 'Cancel');
    for (const tab of ['Home', 'Search', 'Saved', 'Notifications', 'Profile']) {
      await page.getByRole('tab', { name: tab }).click();
      await look(tab);
      await walk.explore([tab], 1);
    }
    expect(walk.seen.size).toBeGreaterThan(15);
    expect(walk.faults).toEqual({});
  });
