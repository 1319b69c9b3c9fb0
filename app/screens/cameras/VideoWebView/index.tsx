import { StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { goBack, type ScreenProps, type screens } from '@/navigation';
import { WebPage } from '@/platform/WebPage';
import { playerPage } from '@/services/videoMonitoringService';
import { colors, globalStyles, radius } from '@/theme';

import { deskBrowser, framedPage } from '../framedPage';

/** All cameras of a device on the video server's own page. */
export function VideoWebView({ route }: ScreenProps<typeof screens.videoWebView>) {
  const { dId } = route.params ?? {};
  return (
    <View style={styles.screen}>
      {dId && (
        <WebPage hasVideo label="Cameras" html={framedPage(playerPage(dId), -90)} userAgent={deskBrowser} />
      )}
      <VectorIconBtn
        name="chevron-left"
        iconType="Feather"
        accessibilityLabel="Back"
        color={colors.black}
        onPress={goBack}
        style={styles.back}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
  back: {
    ...globalStyles.iconButton,
    position: 'absolute',
    top: 0,
    left: 0,
    borderRadius: 0,
    borderBottomRightRadius: radius.panel,
    backgroundColor: colors.colorsShaded,
  },
});
