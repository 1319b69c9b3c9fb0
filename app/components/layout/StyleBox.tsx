import { View, type ViewProps } from 'react-native';

import { boxStyles, pickStyles, spacings, type StyleValues } from './styleProperties';

const names = { ...spacings, ...boxStyles };

export type StyleBoxProps = ViewProps & StyleValues<typeof names>;

/** A box that takes styles as properties, as they are. `style` wins over them. */
export function StyleBox({ style, ...props }: StyleBoxProps) {
  const [look, viewProps] = pickStyles(props, names);
  return <View {...viewProps} style={[look, style]} />;
}
