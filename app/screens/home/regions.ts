import type { MapRegion } from '@/platform/FleetMap';

const regionOf = (delta: number): MapRegion => ({
  latitude: 53.958332,
  longitude: -1.080278,
  latitudeDelta: delta,
  longitudeDelta: delta,
});

/** The region with which maps of the fleet open. */
export const home = regionOf(10.005);
export const country = regionOf(30.005);
