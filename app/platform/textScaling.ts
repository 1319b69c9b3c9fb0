import { createElement, type ComponentType } from 'react';

/** The module itself: an import would give a copy whose members can't be replaced for others. */
const reactNative: Record<string, ComponentType<object>> = require('react-native');

/** Large texts in the system's settings would break screens that are laid out in shares of the window. */
export function keepTextSize(): void {
  for (const name of ['Text', 'TextInput']) {
    const Original = reactNative[name];
    const Sized = (props: object) => createElement(Original, { allowFontScaling: false, ...props } as object);
    Object.defineProperty(reactNative, name, { configurable: true, value: Object.assign(Sized, Original) });
  }
}
