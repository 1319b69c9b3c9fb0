import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

import type { Id } from '@/records/common';

export type LiveVideo = {
  initializeSDK(jSession: string): Promise<void>;
  startVideo(jSession: string, deviceId: Id, channel: number, mode: number): Promise<void>;
  stopLiveVideo(): Promise<void>;
};

/** The cameras' maker has no SDK for this platform. */
export const ttxVideo = undefined as LiveVideo | undefined;

export const TTXVideoView: ComponentType<ViewProps> = () => null;
