import { createElement, type ComponentType } from 'react';

/** Taken with `require`: an `import` gives a copy, whose members can't be replaced for everybody. */
const reactNative: Record<string, ComponentType<object>> = require('react-native');

/**
 * Ignores the size of texts in the system's settings: large ones would break screens that are laid out in shares of the
 * window.
 */
export function keepTextSize(): void {
  for (const name of ['Text', 'TextInput']) {
    const Original = reactNative[name];
    const Sized = (props: object) => createElement(Original, { allowFontScaling: false, ...props } as object);
    Object.defineProperty(reactNative, name, { configurable: true, value: Object.assign(Sized, Original) });
  }
}
