/** A browser draws these itself. */
export const Svg = 'svg';
export const G = 'g';
export const Path = 'path';
