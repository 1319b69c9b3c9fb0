/** A browser scales the whole page, which keeps its proportions. */
export function keepTextSize(): void {}
