import { StyleSheet } from 'react-native';

import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { colors, slopOf, widthRatio } from '@/theme';

type Props = TouchableProps & {
  /** Side in percent of the window's width. */
  size: number;
};

/** The square behind the back and close buttons. */
export function IconBox({ size, style, ...touchable }: Props) {
  const side = widthRatio(size);
  return (
    <Touchable
      hitSlop={slopOf(side)}
      {...touchable}
      style={[styles.box, { width: side, height: side }, style]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    // Above its neighbours, which would otherwise take presses at its edge.
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2.5,
    borderColor: colors.primary,
    borderRadius: widthRatio(1.5),
  },
});
