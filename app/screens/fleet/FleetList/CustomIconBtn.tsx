import { StyleSheet } from 'react-native';

import { VectorIconBtn, type VectorIconBtnProps } from '@/components/buttons/VectorIconBtn';
import { colors, widthRatio } from '@/theme';

type Props = Pick<VectorIconBtnProps, 'onPress' | 'iconType' | 'bg' | 'accessibilityLabel'> & {
  iconName?: string;
  iconColor?: string;
  borderColor?: string;
  borderWidth?: number;
};

/** A bordered icon button. */
export function CustomIconBtn({
  iconName = 'cross',
  iconType = 'Entypo',
  iconColor,
  bg = colors.colorsShaded,
  borderColor = colors.primary,
  borderWidth = 2.5,
  ...button
}: Props) {
  return (
    <VectorIconBtn
      {...button}
      name={iconName}
      iconType={iconType}
      color={iconColor}
      bg={bg}
      p={0}
      style={[styles.square, { borderColor, borderWidth }]}
    />
  );
}

const styles = StyleSheet.create({
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: widthRatio(8),
    height: widthRatio(8),
    borderRadius: widthRatio(1.5),
  },
});
