import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

export type Control = {
  /** Index among everything that can be pressed. */
  index: number;
  name: string;
  /** The same for rows of one list, and for buttons of one kind. */
  look: string;
  role: string;
  /** Only for elements that fold open. */
  isOpen?: boolean;
};

/** Heights of the strips that belong to the phone: the clock above, Android's three buttons below. */
type Bars = { top: number; bottom: number };

const bars: Bars = { top: 40, bottom: 48 };

/** Runs in the page, and finds what its user can see and press. */
function openEyes() {
  const controlled =
    'button, a[href], input, textarea, [role=button], [role=checkbox], [role=switch], [role=radio], [role=tab]';
  const titles = '[role=heading], h1, h2, h3, [role=dialog], dialog';
  /** Maps draw their own buttons. */
  const notOurs = '.leaflet-container, [aria-hidden=true]';

  const nameOf = (element: Element) =>
    (
      element.getAttribute('aria-label') ??
      element.getAttribute('placeholder') ??
      element.textContent ??
      ''
    ).trim();
  const middleOf = (element: Element): [number, number] => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return [x + width / 2, y + height / 2];
  };
  const takesPressAt = (element: Element, x: number, y: number) => {
    const hit = document.elementFromPoint(x, y);
    // Outside the window, nothing else could take the press.
    return !hit || element.contains(hit);
  };
  /** Where lists stood before `bringIntoView` has scrolled them. */
  const stood = new Map<HTMLElement, number>();
  /**
   * Scrolls the list around an element until that is in its middle, clear of a head that stays. The browser's own function
   * also moves what a finger can't scroll.
   */
  const bringIntoView = (element: Element) => {
    let list = element.parentElement;
    while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
    if (!list) return;
    const distance = () => middleOf(element)[1] - middleOf(list)[1];
    const way = distance();
    if (!stood.has(list)) stood.set(list, list.scrollTop);
    list.scrollTop += way;
    // Chats stand upside down, and scroll the other way.
    if (Math.abs(distance()) > Math.abs(way)) list.scrollTop -= 2 * way;
  };
  /** Whether an element is visible, and under nothing else once it is scrolled to. */
  const isReachable = (element: Element) => {
    if (element.closest(notOurs) || !element.checkVisibility({ visibilityProperty: true })) return false;
    const { left, right, width } = element.getBoundingClientRect();
    if (!width || right < 1 || left > innerWidth - 1) return false;
    bringIntoView(element);
    return takesPressAt(element, ...middleOf(element));
  };
  const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)].filter(isReachable);
  const enabled = () =>
    all(controlled).filter(element => !element.matches('[aria-disabled=true], :disabled'));

  return {
    /** Where everything stands that can be pressed. Changes while a sheet rises or a window opens. */
    layout: () =>
      [...document.querySelectorAll(controlled)]
        .filter(element => !element.closest(notOurs))
        .map(element => middleOf(element).map(Math.round))
        .join(' '),
    /** Tells screens apart: by their titles, or without any by their first button. */
    place: () => all(titles).map(nameOf).join(' | ') || `(${enabled().slice(0, 1).map(nameOf)})`,
    controls: () =>
      enabled().map((element, index) => ({
        index,
        name: nameOf(element),
        look: element.className,
        role: element.getAttribute('role') ?? element.tagName.toLowerCase(),
        isOpen: element.hasAttribute('aria-expanded') ? element.ariaExpanded === 'true' : undefined,
      })),
    press({ index, name }: Control) {
      const found = enabled();
      // The index may have changed, if something has appeared before the element.
      const isThere = found[index] && nameOf(found[index]) === name;
      (isThere ? found[index] : found.find(element => nameOf(element) === name))?.click();
    },
    /** What is too small for a thumb, or can't be scrolled out from behind the phone's own bars. */
    missedTargets: (thumb: number, { top, bottom }: Bars) =>
      enabled().flatMap(element => {
        bringIntoView(element);
        const [middle, y] = middleOf(element);
        const { width } = element.getBoundingClientRect();
        const reach = thumb / 2 - 1;
        const hasRoomAt = (x: number) =>
          [
            [x - reach, y],
            [x + reach, y],
            [x, y - reach],
            [x, y + reach],
          ].every(([x, y]) => takesPressAt(element, x, y));
        // Something may lie over the middle of a wide element.
        const isSmall = ![middle, middle - width / 3, middle + width / 3].some(hasRoomAt);
        // What lies outside the window comes in with a sheet that is pulled up.
        const isBehind = (y > 0 && y < top) || (y > innerHeight - bottom && y < innerHeight);
        return [
          ...(isSmall ? [`too small for a thumb: ${nameOf(element)}`] : []),
          ...(isBehind ? [`behind the phone's bars: ${nameOf(element)}`] : []),
        ];
      }),
    putListsBack() {
      stood.forEach((top, list) => (list.scrollTop = top));
      stood.clear();
    },
  };
}

type Eyes = ReturnType<typeof openEyes>;
type Axe = typeof import('axe-core');

const axeScript = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

/** Looks at a page like its user: what is on top, what can be pressed, and what can't be read or hit. */
export async function eyesOf(page: Page) {
  await page.addInitScript(`window.eyes = (${openEyes})()`);
  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: bars });
  const look = <Name extends keyof Eyes>(name: Name, ...what: Parameters<Eyes[Name]>) =>
    page.evaluate(
      ([name, what]) => {
        const { eyes } = window as unknown as { eyes: Record<string, (...what: unknown[]) => unknown> };
        const seen = eyes[name](...what);
        eyes.putListsBack();
        return seen;
      },
      [name, what] as const,
    ) as Promise<ReturnType<Eyes[Name]>>;

  return {
    place: () => look('place'),
    controls: () => look('controls'),
    press: (control: Control) => look('press', control),

    /** Waits until nothing moves. Goes on after a while, since some things never rest. */
    async rest() {
      for (let [tries, before] = [0, '']; tries < 10; tries++) {
        const now = await look('layout');
        if (now === before) return;
        before = now;
        await page.waitForTimeout(300);
      }
    },

    /** Finds pale texts, elements without a name, and those too small for a thumb or out of its reach. */
    async findFaults(): Promise<string[]> {
      await page.evaluate(axeScript);
      const violations = await page.evaluate(async () => {
        const { axe } = window as unknown as { axe: Axe };
        const { violations } = await axe.run(
          { exclude: [['.leaflet-container'], ['iframe']] },
          {
            runOnly: ['wcag2a', 'wcag2aa'],
            resultTypes: ['violations'],
            // These only matter for keyboards.
            rules: {
              'scrollable-region-focusable': { enabled: false },
              'aria-hidden-focus': { enabled: false },
            },
          },
        );
        return violations.flatMap(({ id, nodes }) =>
          nodes.map(({ target, html, any, all, none }) => {
            const text = document.querySelector(String(target[0]))?.textContent?.trim();
            return `${id}, ${text || html}: ${[...any, ...all, ...none][0]?.message}`;
          }),
        );
      });
      return [...new Set([...violations, ...(await look('missedTargets', 44, bars))])];
    },
  };
}
