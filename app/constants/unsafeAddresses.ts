import { standInOrigin } from './standInOrigin';

const standInHost = standInOrigin.replace('http://', '');

export const isRealBackEnd = ({ server, serverUrl }: Record<string, unknown>) =>
  [server, serverUrl].some(address => String(address).startsWith('https:'));

/**
 * The settings that may not go into a build for a real back end: addresses without encryption, and those that were
 * forgotten and fell back to the stand-in. A build for the stand-in may have any.
 */
export function unsafeAddresses(settings: Record<string, unknown>): string[] {
  const names = Object.keys(settings).filter(name => {
    const value = String(settings[name]);
    return /^(http|ws):/.test(value) || value === standInHost;
  });
  return isRealBackEnd(settings) ? names : [];
}
