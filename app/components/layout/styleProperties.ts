import type { TextStyle } from 'react-native';

import { spacing } from '@/theme';

/** Properties of a component that are styles: each name, and the style that it sets. */
type StyleNames = Record<string, keyof TextStyle>;

export type StyleValues<Names extends StyleNames> = { [Name in keyof Names]?: TextStyle[Names[Name]] };

const asNamed = <Name extends keyof TextStyle>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as { [Key in Name]: Key };

/** Where two names set the same style, the later one wins. */
export const spacings = {
  m: 'margin',
  mx: 'marginHorizontal',
  marginX: 'marginHorizontal',
  my: 'marginVertical',
  marginY: 'marginVertical',
  mt: 'marginTop',
  mb: 'marginBottom',
  ml: 'marginLeft',
  mr: 'marginRight',
  p: 'padding',
  px: 'paddingHorizontal',
  paddingX: 'paddingHorizontal',
  py: 'paddingVertical',
  paddingY: 'paddingVertical',
  ...asNamed('marginTop', 'marginBottom', 'marginLeft', 'marginRight'),
  ...asNamed('paddingHorizontal', 'paddingVertical', 'paddingLeft', 'paddingRight'),
} as const;

export const boxStyles = {
  bg: 'backgroundColor',
  w: 'width',
  h: 'height',
  ...asNamed('backgroundColor', 'width', 'height', 'minWidth', 'borderColor', 'borderWidth', 'borderRadius'),
  ...asNamed('borderTopWidth', 'borderBottomWidth', 'borderLeftWidth', 'borderRightWidth'),
  ...asNamed('borderTopLeftRadius', 'borderTopRightRadius'),
  ...asNamed('borderBottomLeftRadius', 'borderBottomRightRadius', 'borderBottomEndRadius'),
  ...asNamed('display', 'flex', 'flexDirection', 'alignItems', 'alignSelf', 'justifyContent'),
} as const;

export const textStyles = asNamed('color', 'fontFamily', 'fontSize', 'fontWeight', 'lineHeight', 'textAlign');

/** Splits a component's properties into styles and others. */
export function pickStyles<Props extends object, Names extends StyleNames>(
  props: Props,
  names: Names,
  convert: (value: unknown) => unknown = value => value,
): [style: Pick<TextStyle, Names[keyof Names]>, others: Omit<Props, keyof Names>] {
  const others = { ...props } as Record<string, unknown>;
  const style: Record<string, unknown> = {};
  for (const [name, target] of Object.entries(names)) {
    if (others[name] !== undefined) style[target] = convert(others[name]);
    delete others[name];
  }
  return [style as TextStyle, others as Omit<Props, keyof Names>];
}

/** The margins and paddings among a component's properties, which are given in steps of 4. */
export const pickSteps = <Props extends object>(props: Props) =>
  pickStyles(props, spacings, value => (typeof value === 'number' ? spacing(value) : value));
