import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { IconBox } from '@/components/icons/IconBox';
import { colors } from '@/theme';

import { HeaderWithTitleLayout } from './HeaderWithTitleLayout';
import { ScreenHeader } from './ScreenHeader';

type Props = Omit<ComponentProps<typeof HeaderWithTitleLayout>, 'style'> & {
  /** Makes `rightIcon` a button with the name `rightLabel`. */
  onRightPress?: () => void;
  rightIcon?: ReactNode;
  rightLabel?: string;
};

/** The usual header with a button at its end; the screen may stand below it as its children. */
export function HeaderWithTitleWhiteBg({
  onRightPress,
  rightIcon,
  rightLabel,
  rightComponent = onRightPress && (
    <IconBox size={7} accessibilityLabel={rightLabel} onPress={onRightPress} style={styles.button}>
      {rightIcon}
    </IconBox>
  ),
  ...header
}: Props) {
  const Header = header.children ? HeaderWithTitleLayout : ScreenHeader;
  return <Header backgroundColor={colors.white} {...header} rightComponent={rightComponent} />;
}

const styles = StyleSheet.create({ button: { borderWidth: 0 } });
