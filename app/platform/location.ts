import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

export type Position = { lat: number; lng: number };

const timeoutMs = 15000;
const cacheMs = 10000;
/** A position that is less sure may be that of a phone mast. */
const sureMetres = 100;

const timeout = () => new Promise<never>((_, reject) => setTimeout(reject, timeoutMs));

/**
 * Where the device is. The user is asked for the permission when that hasn't been decided yet.
 * Fails with `false` when no position can be had; what to say then is the caller's matter.
 */
export async function getLatLong(): Promise<Position> {
  try {
    const { granted } = await requestForegroundPermissionsAsync();
    if (!granted) throw new Error('The location permission is refused.');
    const { coords } =
      (await getLastKnownPositionAsync({ maxAge: cacheMs, requiredAccuracy: sureMetres })) ??
      (await Promise.race([
        getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: false }),
        timeout(),
      ]));
    return { lat: coords.latitude, lng: coords.longitude };
  } catch {
    return Promise.reject(false);
  }
}

export const getCurrentLocation = getLatLong;
