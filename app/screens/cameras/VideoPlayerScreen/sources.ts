import { Platform } from 'react-native';

import { hlsStream, playerPage, rtmpStream, type Channel } from '@/services/videoMonitoringService';

export type VideoStreamSource = { type: 'web' | 'hls' | 'rtmp'; url: string };

/** The ways to get a camera's picture, beginning with the best one for this platform. */
export function sourcesOf(channel: Channel): VideoStreamSource[] {
  const web = { type: 'web', url: playerPage(channel.deviceId, channel.index) } as const;
  const hls = { type: 'hls', url: hlsStream(channel) } as const;
  return Platform.OS === 'android'
    ? [web, hls, { type: 'rtmp', url: rtmpStream('videoStreamHost', channel) }]
    : [hls, { type: 'rtmp', url: rtmpStream('videoServerHost', channel) }, web];
}
