import { VideoFrame, type VideoPlayerProps } from './VideoFrame';

/** The browser's own player. */
export const VideoPlayer = ({ uri, style, onBackPress, isLive, onError }: VideoPlayerProps) => (
  <VideoFrame style={style} onBackPress={onBackPress}>
    <video
      src={uri}
      controls
      playsInline
      autoPlay={isLive}
      loop={isLive}
      onError={onError}
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
    />
  </VideoFrame>
);
