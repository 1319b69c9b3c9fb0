import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { goBack, type ScreenProps, type screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { ttxVideo } from '@/platform/TTXVideo';
import { colors, globalStyles, heightRatio, radius, thumb, widthRatio } from '@/theme';

import { messageOf, TTXVideoPlayerView } from './TTXVideoPlayerView';

function handleStop() {
  ttxVideo
    ?.stopLiveVideo()
    .catch(failure => showAlert('Stop Error', messageOf(failure, 'Failed to stop video')));
}

/** One camera along the long side of the phone, shown by its maker's SDK. A tap starts it again. */
export function FullScreenVideoStream({ route }: ScreenProps<typeof screens.fullScreenVideo>) {
  const { deviceId, jSession = '', channel } = route.params;
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      handleStop();
    };
  }, []);

  async function handleStart() {
    try {
      if (!ttxVideo) throw undefined;
      await ttxVideo.initializeSDK(jSession);
      // If the screen was left meanwhile, nobody would stop the video.
      if (isOpen.current) await ttxVideo.startVideo(jSession, deviceId, channel, 0);
    } catch (failure) {
      if (isOpen.current) showAlert('Start Error', messageOf(failure, 'Failed to start video'));
    }
  }

  return (
    <View style={styles.screen}>
      <View style={styles.turned}>
        <Touchable accessibilityLabel="Start" onPress={handleStart} style={styles.frame}>
          <TTXVideoPlayerView
            deviceId={deviceId}
            jSession={jSession}
            channel={channel}
            style={StyleSheet.absoluteFill}
          />
        </Touchable>
        <VectorIconBtn
          name="arrow-left"
          iconType="Feather"
          size={8}
          color={colors.white}
          onPress={goBack}
          style={styles.back}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black },
  turned: {
    justifyContent: 'center',
    width: heightRatio(80),
    height: widthRatio(100),
    transform: [{ rotate: '90deg' }],
  },
  frame: {
    width: '100%',
    height: '95%',
    borderWidth: 1,
    borderColor: colors.lightGreen,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.black,
  },
  back: {
    ...globalStyles.iconButton,
    position: 'absolute',
    top: 24,
    left: 24,
    borderRadius: thumb / 2,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
