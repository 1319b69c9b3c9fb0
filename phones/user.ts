import { setTimeout as pause } from 'node:timers/promises';

import type { Around } from './device/natives';
import { isWindow, type Drawn, type Tree } from './device/tree';

/** A whole text, or a pattern. */
export type Name = string | RegExp;

/** Something on the screen with a name, and the state of the button that it belongs to. */
type Seen = {
  name: string;
  drawn: Drawn;
  state: { role?: string; disabled?: boolean; expanded?: boolean; isCovered?: boolean };
};

const lookAgainMs = 20;
/** Half a minute and more. Looks are counted, since starts of other phones may hold everything up for as long. */
const mostLooks = 1500;

const isText = ({ view }: Drawn) => view === 'RCTText';

const textOf = ({ view, props, children }: Drawn): string =>
  view === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

/** The text of a view, or what a screen reader says in its place. */
function nameOf(drawn: Drawn): string | undefined {
  const { accessibilityLabel, placeholder } = drawn.props;
  return accessibilityLabel ?? placeholder ?? (isText(drawn) ? textOf(drawn).trim() : undefined);
}

const isHidden = ({ props }: Drawn) =>
  props.display === 'none' ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  Boolean(props.accessibilityElementsHidden);

/** Lies over all siblings before it, and takes their touches. */
const isCover = ({ view, props }: Drawn) =>
  // Holds toasts on an iPhone, and lets touches beside them through.
  view !== 'RNSFullWindowOverlay' &&
  props.position === 'absolute' &&
  ['top', 'bottom', 'left', 'right'].every(side => props[side] === 0) &&
  !['none', 'box-none'].includes(props.pointerEvents);

/** As `PressCover` is: what lies under it can still be seen. */
const isClear = ({ props, children }: Drawn) => !children.length && props.backgroundColor >>> 24 <= 1;

/** An iPhone keeps the content of a window until that has gone. */
const isClosing = (drawn: Drawn) => isWindow(drawn) && drawn.props.visible === false;

const windowsIn = (drawn: Drawn): Drawn[] => [
  ...(isWindow(drawn) && !isClosing(drawn) ? [drawn] : []),
  ...drawn.children.flatMap(windowsIn),
];

/** Finds, presses and fills in what is on the screen, as a user does: not what is hidden, or lies under something else. */
export function createUser({ tree, dialogs, emit }: Pick<Around, 'dialogs' | 'emit'> & { tree: Tree }) {
  function look(all: Drawn[], around: Seen['state'] = {}): Seen[] {
    const lastCover = all.findLastIndex(isCover);
    const lastScreen = all.findLastIndex(drawn => isCover(drawn) && !isClear(drawn));
    return all.flatMap((drawn, at) => {
      if (at < lastScreen || isHidden(drawn) || isClosing(drawn)) return [];
      const { accessibilityRole: role = around.role, accessibilityState } = drawn.props;
      const isCovered = around.isCovered || at < lastCover;
      const state = { ...around, ...accessibilityState, role, isCovered };
      const name = nameOf(drawn);
      const own = name ? [{ name, drawn, state }] : [];
      // The name of a button replaces the texts in it. That of a group is additional.
      return name && (isText(drawn) || drawn.props.accessible)
        ? own
        : [...own, ...look(drawn.children, state)];
    });
  }

  const windowInFront = () => tree.drawn().flatMap(windowsIn).at(-1);
  /** Everything on the screen that has a name, from top to bottom. */
  const seen = () => look(windowInFront()?.children ?? tree.drawn());

  const texts = () => {
    const dialog = dialogs.at(-1);
    return dialog ? [dialog.title, dialog.message, ...dialog.buttons] : seen().map(({ name }) => name);
  };

  /** Waits until `find` gives something. If that doesn't happen, the error says what is on the screen. */
  async function until<Result>(expected: string, find: () => Result | undefined | false): Promise<Result> {
    for (let looks = 0; looks < mostLooks; looks++) {
      const found = find();
      if (found) return found;
      await pause(lookAgainMs);
    }
    throw new Error(`${expected} was expected. On the screen: ${texts().join(' · ') || 'nothing'}`);
  }

  const fits = (name: Name) => (text: string) => (name instanceof RegExp ? name.test(text) : name === text);

  /** The last thing on the screen with this name, or the one at another index. */
  const find = (name: Name, at = -1) =>
    seen()
      .filter(one => fits(name)(one.name))
      .at(at);

  /** With two `times`, the second press comes before the first one shows, as from a glove on a slow phone. */
  async function press(name: Name, at?: number, times = 1) {
    let before: unknown;
    const found = await until(`A button "${name}"`, () => {
      const dialog = dialogs.at(-1);
      if (dialog) return dialog.buttons.some(fits(name)) && dialog;
      const button = find(name, at);
      // The button must be there twice in a row: what has just been drawn may be covered in the next moment.
      const isSteady = button?.drawn.tag === before;
      before = button?.drawn.tag;
      return button && isSteady && !button.state.disabled && !button.state.isCovered && button;
    });
    if ('buttons' in found) return found.press(found.buttons.find(fits(name))!);
    const finger = {
      identifier: 0,
      pageX: 20,
      pageY: 120,
      locationX: 5,
      locationY: 5,
      timestamp: performance.now(),
    };
    for (; times > 0; times--) {
      tree.send(found.drawn, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
      tree.send(found.drawn, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] });
      await undefined;
    }
  }

  return {
    buttons: () => seen().filter(({ state }) => state.role === 'button'),
    find,
    texts,
    until,
    press,
    hasWindow: () => windowInFront() !== undefined,
    /** Presses Android's back button. If a window is open, only that gets the event. */
    goBack() {
      const window = windowInFront();
      if (window) tree.send(window, 'topRequestClose');
      else emit('hardwareBackPress');
    },
    see: (name: Name) => until(`"${name}"`, () => texts().some(fits(name))),
    async fill(name: Name, text: string) {
      const { drawn } = await until(`A field "${name}"`, () => find(name));
      tree.send(drawn, 'topFocus');
      tree.send(drawn, 'topChange', { text, eventCount: 1 });
      tree.send(drawn, 'topEndEditing', { text });
      tree.send(drawn, 'topBlur');
    },
  };
}
