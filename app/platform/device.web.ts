import { createId } from '@/utils/ids';

import type { DeviceDetails } from './device';
import { keyValueStorage } from './keyValueStorage.web';

export type { DeviceDetails };

const idRecord = 'deviceId';

export async function getDeviceId(): Promise<string> {
  const held = await keyValueStorage.getItem(idRecord);
  if (held) return held;
  const id = createId();
  await keyValueStorage.setItem(idRecord, id);
  return id;
}

const agent = navigator.userAgent;

export const deviceDetails: DeviceDetails = {
  model: /(Chrome|Firefox|Safari)/.exec(agent)?.[1] ?? 'Browser',
  manufacturer: navigator.vendor || 'Unknown',
  systemName: /(Windows|Mac OS|Android|iPhone|Linux)/.exec(agent)?.[1] ?? 'Web',
  systemVersion: agent.slice(0, 100),
};
