import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

import { createId } from '@/utils/ids';

import { secureStorage } from './secureStorage';

export type DeviceDetails = {
  model: string;
  manufacturer: string;
  systemName: string;
  systemVersion: string;
};

const idEntry = 'device.id';

/** The id of this installation. After a reinstall iOS gives another one, but the keychain still has the first. */
export async function getDeviceId(): Promise<string> {
  if (Platform.OS === 'android') return Application.getAndroidId();
  const held = await secureStorage.getItem(idEntry);
  if (held) return held;
  const id = (await Application.getIosIdForVendorAsync()) ?? createId();
  await secureStorage.setItem(idEntry, id);
  return id;
}

export const deviceDetails: DeviceDetails = {
  model: Device.modelName ?? '',
  manufacturer: Device.manufacturer ?? '',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
};
