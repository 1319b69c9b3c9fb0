import { StyleSheet, View, type ViewProps } from 'react-native';

import { LogoLoader } from '@/components/loading/LogoLoader';
import { colors } from '@/theme';

import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';

type Props = ViewProps &
  ScreenHeaderProps & {
    /** Covers the content with a spinner. */
    isLoader?: boolean;
  };

/** The frame of nearly every screen. */
export function HeaderWithTitleLayout({
  title,
  fontSize,
  isShowBack,
  onBackPress,
  leftComponent,
  isCrossEnabled,
  onCrossPress,
  rightComponent,
  backgroundColor,
  color,
  isLoader,
  children,
  ...frame
}: Props) {
  const header = { title, fontSize, isShowBack, onBackPress, leftComponent, isCrossEnabled, onCrossPress };
  return (
    <View style={styles.frame} {...frame}>
      <ScreenHeader
        {...header}
        rightComponent={rightComponent}
        backgroundColor={backgroundColor}
        color={color}
      />
      {children}
      {isLoader && <LogoLoader />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: colors.white } });
