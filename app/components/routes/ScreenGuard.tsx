import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { goBack, navigate, navigationRef, screens } from '@/navigation';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import { Guard } from './Guard';

/** Keeps an error in one screen from breaking the app, and offers the way back. */
export const ScreenGuard = ({ children }: PropsWithChildren) => (
  <Guard fallback={tryAgain => <BrokenScreen tryAgain={tryAgain} />}>{children}</Guard>
);

function BrokenScreen({ tryAgain }: { tryAgain: () => void }) {
  function leave() {
    if (navigationRef.isReady() && navigationRef.canGoBack()) goBack();
    else navigate(screens.loader);
    // There is no way back from the home: it is drawn again instead.
    tryAgain();
  }

  return (
    <View style={styles.page}>
      <ThemedText accessibilityRole="header" fontFamily={fonts.ltbold} fontSize="title" textAlign="center">
        Something went wrong
      </ThemedText>
      <ThemedText textAlign="center">
        This page can’t be shown. Nothing that you have saved or submitted is lost.
      </ThemedText>
      <ButtonWidget w={60} onPress={leave}>
        Back
      </ButtonWidget>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(4),
    paddingHorizontal: widthRatio(8),
    backgroundColor: colors.white,
  },
});
