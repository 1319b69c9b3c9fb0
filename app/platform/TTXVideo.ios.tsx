import { NativeModules, requireNativeComponent, UIManager, type ViewProps } from 'react-native';

import type { LiveVideo } from './TTXVideo';

const { TTXVideoView: video, TTXSDKModule: sdk } = NativeModules;

/** The SDK of the cameras' maker, in builds that have it. */
export const ttxVideo: LiveVideo | undefined = video &&
  sdk && {
    initializeSDK: jSession => sdk.initializeSDK(jSession),
    startVideo: (jSession, deviceId, channel, mode) => video.startVideo(jSession, deviceId, channel, mode),
    stopLiveVideo: async () => video.stopLiveVideo?.(),
  };

export const TTXVideoView = UIManager.hasViewManagerConfig('TTXVideoView')
  ? requireNativeComponent<ViewProps>('TTXVideoView')
  : () => null;
