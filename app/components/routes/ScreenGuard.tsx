import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { goBack, navigate, navigationRef, screens } from '@/navigation';
import { colors, fonts, spacing, widthRatio } from '@/theme';

/** Stands between a screen and the app: an error while it is drawn costs that screen alone. */
export class ScreenGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  leave = () => {
    if (navigationRef.isReady() && navigationRef.canGoBack()) goBack();
    else navigate(screens.loader);
    // The home can't be left: it gets another try.
    this.setState({ hasFailed: false });
  };

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.page}>
        <ThemedText accessibilityRole="header" fontFamily={fonts.ltbold} fontSize={20} textAlign="center">
          Something went wrong
        </ThemedText>
        <ThemedText textAlign="center">
          This page can’t be shown. Nothing that you have saved or submitted is lost.
        </ThemedText>
        <ButtonWidget w={60} onPress={this.leave}>
          Back
        </ButtonWidget>
      </View>
    );
  }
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
