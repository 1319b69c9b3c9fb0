import type { Position } from './location';

export type { Position };

const settings: PositionOptions = { enableHighAccuracy: true, timeout: 15000, maximumAge: 10000 };

/** The browser asks for the permission itself. */
export const getLatLong = (_options?: { runsByItself?: boolean }): Promise<Position> =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ lat: coords.latitude, lng: coords.longitude }),
      () => reject(false),
      settings,
    ),
  );

export const getCurrentLocation = () => getLatLong();
