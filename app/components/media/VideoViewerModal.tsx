import { StyleSheet, View } from 'react-native';

import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { VideoFrame } from '@/platform/VideoFrame';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { colors } from '@/theme';

type Props = {
  /** Address of the video. The viewer is open while there is one. */
  video: string | undefined;
  onClose: () => void;
};

/** Plays a video over the whole screen. */
export function VideoViewerModal({ video, onClose }: Props) {
  const { count, hasFailed, fail, retry } = useLoadAttempts(video ?? '');
  return (
    <ModalFrame isVisible={video !== undefined} setIsVisible={onClose} veil={colors.black} label="Video">
      <View style={styles.video}>
        {hasFailed ? (
          <VideoFrame onBackPress={onClose} style={[styles.video, styles.failure]}>
            <LoadFailure isDark title="This video could not be loaded" onRefresh={retry} />
          </VideoFrame>
        ) : (
          video !== undefined && (
            <VideoPlayer key={count} uri={video} onBackPress={onClose} onError={fail} style={styles.video} />
          )
        )}
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  video: { flex: 1, alignSelf: 'stretch' },
  failure: { justifyContent: 'center' },
});
