import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { UserRole } from '@/constants/userRoles';
import { useSlide } from '@/hooks/useSlide';
import { isRouteBuilt, navigate, screens } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import { colors } from '@/theme';

import { DashboardWelcomeModalDriver } from '../DashboardWelcomeModalDriver';
import { HomeHeader, homeHeaderHeight } from '../HomeHeader';
import { NewTerms } from '../NewTerms';
import { AiAssistantButton } from './AiAssistantButton';
import { BottomSheetForAssets } from './BottomSheetForAssets';
import { SimpleMapView } from './SimpleMapView';
import { useDashboardRefresh } from './useDashboardRefresh';

/** The manager's home: the fleet on a live map, and as a list below it. */
export function DashboardScreen() {
  const activeUserData = useAppSelector(state => state.auth.activeUserData);
  const { user } = activeUserData;
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [isMapScrollable, setIsMapScrollable] = useState(true);
  const { isLoading, retry, modals } = useDashboardRefresh(isSheetOpen);
  const overlay = useOverlay(activeUserData, isSheetOpen);

  function openAssistant() {
    overlay.leave();
    navigate(screens.chatBot);
  }

  return (
    <View style={styles.screen}>
      <SimpleMapView
        activeUserData={activeUserData}
        onMapPress={overlay.toggle}
        zoomIconShow={!overlay.isOn}
        isBottomSheetOpened={isSheetOpen}
        scrollEnabledMap={isMapScrollable}
      />
      <Animated.View
        pointerEvents={overlay.isVisible ? 'box-none' : 'none'}
        style={[StyleSheet.absoluteFill, { opacity: overlay.opacity }]}
      >
        <View pointerEvents="box-none" style={styles.welcome}>
          <DashboardWelcomeModalDriver />
        </View>
        {Boolean(user?.user_client?.ai) && isRouteBuilt(screens.chatBot) && (
          <AiAssistantButton
            key={`ai-button-${user?.ai_policy}`}
            activeUserData={activeUserData}
            onPress={openAssistant}
            OnScrollDisable={() => setIsMapScrollable(false)}
            OnPanRelease={() => setIsMapScrollable(true)}
          />
        )}
      </Animated.View>
      <View pointerEvents="box-none" style={styles.header}>
        <HomeHeader isOverPicture isHideAlerts={user?.role === UserRole.Guest} />
      </View>
      <BottomSheetForAssets
        isLoading={isLoading}
        onRetry={retry}
        onChange={index => setIsSheetOpen(index === 1)}
      />
      {modals}
      <NewTerms isCovered={isSheetOpen} />
    </View>
  );
}

/** The welcome card over the map. A tap on the map hides or shows it, and a changed account shows it. */
function useOverlay(account: unknown, isCovered: boolean) {
  const [isOn, setIsOn] = useState(true);
  const [isWanted, setIsWanted] = useState(true);
  const [shownAccount, setShownAccount] = useState(account);
  if (shownAccount !== account) {
    setShownAccount(account);
    setIsWanted(true);
  }

  function toggle() {
    setIsOn(!isOn);
    setIsWanted(!isOn);
  }
  /** The card stays wanted, so it is there again on return, together with the map's own buttons. */
  const leave = () => setIsOn(false);

  const isVisible = isWanted && !isCovered;
  return { isOn, isVisible, opacity: useSlide(isVisible), toggle, leave };
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.gray },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  welcome: { marginTop: homeHeaderHeight },
});
