/** Phones keep the layout of screens that lie under another. */
export function keepHiddenLayout(): void {}
