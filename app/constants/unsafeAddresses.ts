import { standInOrigin } from './standInOrigin';

const standInHost = standInOrigin.replace('http://', '');

/** One encrypted address makes it a build for a real back end: the others may be mistyped or forgotten. */
export const isRealBackEnd = ({ backend, server, serverUrl, socialServer }: Record<string, unknown>) =>
  [backend, server, serverUrl, socialServer].some(address => /^https:/i.test(String(address)));

/**
 * The settings that may not go into a build for a real back end: addresses without encryption, and those that were
 * forgotten and fell back to the stand-in. A build for the stand-in may have any.
 */
export function unsafeAddresses({ backend, ...addresses }: Record<string, unknown>): string[] {
  if (!isRealBackEnd({ backend, ...addresses })) return [];
  return Object.keys(addresses).filter(name => {
    const value = String(addresses[name]);
    return /^(http|ws):/i.test(value) || value === standInHost;
  });
}
