/** A browser draws these elements itself. */
export const Svg = 'svg';
export const G = 'g';
export const Path = 'path';
