import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';

import { withFileScheme } from './fileUri';
import { VideoFrame, type VideoPlayerProps } from './VideoFrame';

/** A video with the system's own controls. */
export function VideoPlayer({ uri, style, onBackPress, isLive = false, onError }: VideoPlayerProps) {
  const player = useVideoPlayer(withFileScheme(uri), created => {
    created.loop = isLive;
    if (isLive) created.play();
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError?.();
  });
  return (
    <VideoFrame style={style} onBackPress={onBackPress}>
      <VideoView
        player={player}
        contentFit="contain"
        // Android's usual surface can't be turned, as live pictures are, nor get round corners.
        surfaceType="textureView"
        style={styles.video}
      />
    </VideoFrame>
  );
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%' } });
