import { createElement, type ComponentType } from 'react';

import { colors, widthRatio } from '@/theme';

type Glyph = ComponentType<{ name: string; size: number; color: string; 'aria-hidden': boolean }>;

export type VectorIconProps = {
  name?: string;
  /** Percent of the window's width. */
  size?: number;
  color?: string;
};

type Props = VectorIconProps & {
  iconType: string;
  /** Loads each family when one of its icons is first drawn: fonts and their tables take time. */
  families: { FontAwesome5: () => Glyph; [family: string]: () => Glyph };
};

/** An icon of a font. Unknown families count as "FontAwesome5". */
export function VectorIcon({ name = 'eye', size = 5, color = colors.primary, iconType, families }: Props) {
  const load = families[iconType] ?? families.FontAwesome5;
  return createElement(load(), { name, size: widthRatio(size), color, 'aria-hidden': true });
}
