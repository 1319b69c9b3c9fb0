import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { Zoom } from '@/components/media/Zoom';
import { BackBtn } from '@/components/buttons/BackBtn';
import { RedCrossBtn } from '@/components/buttons/RedCrossBtn';
import { colors, heightRatio, widthRatio } from '@/theme';

import { LogoLoader } from '@/components/loading/LogoLoader';

type Props = ViewProps & {
  title?: string;
  fontSize?: number;
  isShowBack?: boolean;
  /** Without it the button leads back. */
  onBackPress?: () => void;
  /** In the place of the back button. */
  leftComponent?: ReactNode;
  isCrossEnabled?: boolean;
  /** Without it the cross leads back. */
  onCrossPress?: () => void;
  rightComponent?: ReactNode;
  /** Of the header. */
  backgroundColor?: string;
  /** Covers the content with a spinner. */
  isLoader?: boolean;
};

/** The frame of nearly every screen. */
export function HeaderWithTitleLayout({
  title,
  fontSize = 17,
  isShowBack = true,
  onBackPress,
  leftComponent,
  isCrossEnabled,
  onCrossPress,
  rightComponent,
  backgroundColor,
  isLoader,
  children,
  ...frame
}: Props) {
  return (
    <View style={styles.frame} {...frame}>
      <View style={[styles.header, { backgroundColor }]}>
        {leftComponent ?? (isShowBack && <BackBtn onPress={onBackPress} />)}
        <ThemedText
          accessibilityRole="header"
          fontSize={fontSize}
          fontWeight="600"
          textAlign="center"
          numberOfLines={2}
          style={styles.title}
        >
          {title}
        </ThemedText>
        {isCrossEnabled && (
          <View style={styles.cross}>
            <Zoom duration={100}>
              <RedCrossBtn onPress={onCrossPress} />
            </Zoom>
          </View>
        )}
        {rightComponent}
        {!isCrossEnabled && !rightComponent && <View style={styles.balance} />}
      </View>
      {children}
      {isLoader && <LogoLoader />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colors.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(2),
    width: '100%',
    paddingHorizontal: widthRatio(5),
    paddingVertical: heightRatio(2),
    borderBottomWidth: 1,
    borderBottomColor: colors.borderGrey,
  },
  title: { flex: 1 },
  // Larger than the back button: without this, what is below would move as it comes.
  cross: { marginVertical: -widthRatio(1) },
  balance: { width: widthRatio(8) },
});
