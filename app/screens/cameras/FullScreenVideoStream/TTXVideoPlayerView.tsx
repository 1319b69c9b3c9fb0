import { useEffect, useState } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';

import { showAlert } from '@/platform/dialogs';
import { ttxVideo, TTXVideoView } from '@/platform/TTXVideo';
import type { Id } from '@/records/common';
import { colors } from '@/theme';

type Props = Pick<ViewProps, 'style' | 'onLayout'> & {
  deviceId?: Id;
  jSession?: string;
  channel: number;
  mode?: number;
};

export const messageOf = (failure: unknown, otherwise: string) =>
  (failure as { message?: string } | undefined)?.message || otherwise;

/** A camera, shown by its maker's SDK. Starts once its place is measured; without the SDK, nothing is drawn. */
export function TTXVideoPlayerView({ deviceId, jSession, channel, mode = 0, style, onLayout }: Props) {
  const [isLaidOut, setIsLaidOut] = useState(false);

  useEffect(() => {
    if (!isLaidOut || !deviceId || !jSession) return;
    let isShown = true;
    ttxVideo
      ?.startVideo(jSession, deviceId, channel, mode)
      .catch(failure => isShown && showAlert('Video Error', messageOf(failure, 'Failed to start video')));
    return () => {
      isShown = false;
    };
  }, [isLaidOut, deviceId, jSession, channel, mode]);

  return (
    <TTXVideoView
      style={style ?? styles.video}
      onLayout={event => {
        setIsLaidOut(true);
        onLayout?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({ video: { width: '100%', height: 200, backgroundColor: colors.black } });
