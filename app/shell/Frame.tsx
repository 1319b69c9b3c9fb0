import { StatusBar } from 'expo-status-bar';
import { useSyncExternalStore, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useDarkMode } from '@/hooks/useDarkMode';
import { followRoute, navigationRef } from '@/navigation/navigationRef';
import { socialScreens } from '@/navigation/screens';
import { useAppSelector } from '@/store/hooks';
import { isOnNetwork } from '@/store/selectors';
import { colors } from '@/theme';

const isDashboardInFront = () =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === socialScreens.dashboard;

/** Whether the screen in front is a dark one: those of the drivers' network are, where their user wants it. */
function useIsDark(): boolean {
  const { darkMode } = useDarkMode();
  const isSocial = useAppSelector(state => state.app.isSocial);
  const isMember = useAppSelector(isOnNetwork);
  // Newcomers are welcomed on a white page.
  const isWelcome = useSyncExternalStore(followRoute, isDashboardInFront) && !isMember;
  return darkMode && isSocial && !isWelcome;
}

/** The strips that the system's bars lie on, above and below every screen. */
export function Frame({ children }: PropsWithChildren) {
  const isDark = useIsDark();
  return (
    <SafeAreaView style={[styles.page, isDark && styles.dark]}>
      <StatusBar style={isDark ? 'light' : 'dark'} />
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  dark: { backgroundColor: colors.darkModeBg },
});
