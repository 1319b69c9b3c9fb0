import type { MapMarker, MapPosition, MapRegion } from '../FleetMap';

export type PlacedMarker = { id: string; position: MapPosition };

/** So many labels move smoothly. Where there are more, the ones that lie over one another are left out. */
const mostDrawn = 150;

/** In a crowd a picture shows about this many across and down. */
const columns = 10;
const rows = 18;

/** What lies this far outside, in shares of the picture, reaches into it or is there with the next push. */
const margin = 0.2;

/** Knows where each marker is now, and which are worth drawing. */
export function createMarkerTable() {
  let markers: MapMarker[] = [];
  let places = new Map<string, { given: MapPosition; now: MapPosition }>();
  let hasMoves = false;

  return {
    /** A marker that was moved stays there, unless the new list has another place for it than the last one. */
    setMarkers(next: MapMarker[]) {
      markers = [...next.filter(marker => marker.isUrgent), ...next.filter(marker => !marker.isUrgent)];
      places = new Map(
        next.map(({ id, position }) => {
          const held = places.get(id);
          const isKnown = held && isSamePlace(held.given, position);
          return [id, isKnown ? held : { given: position, now: position }];
        }),
      );
    },

    move(id: string, position: MapPosition) {
      const place = places.get(id);
      if (!place) return;
      place.now = position;
      hasMoves = true;
    },

    /** Whether something moved since the last look. */
    hasMoves: () => hasMoves,

    /** The markers to draw in this part of the map. Urgent ones come first where there isn't room for all. */
    lookAt(region: MapRegion): PlacedMarker[] {
      hasMoves = false;
      const seen = markers
        .map(({ id }) => ({ id, position: places.get(id)!.now }))
        .filter(({ position }) => isWithin(position, region));
      return seen.length > mostDrawn ? onePerRoom(seen, region) : seen;
    },
  };
}

const isSamePlace = (a: MapPosition, b: MapPosition) =>
  a.latitude === b.latitude && a.longitude === b.longitude;

const isWithin = (position: MapPosition, region: MapRegion) =>
  Math.abs(position.latitude - region.latitude) <= region.latitudeDelta * (0.5 + margin) &&
  Math.abs(position.longitude - region.longitude) <= region.longitudeDelta * (0.5 + margin);

/** The rooms lie fixed on the ground, so that pushing the map along doesn't change who is shown. */
function onePerRoom(seen: PlacedMarker[], { latitudeDelta, longitudeDelta }: MapRegion): PlacedMarker[] {
  const height = 2 ** Math.round(Math.log2(latitudeDelta / rows));
  const width = 2 ** Math.round(Math.log2(longitudeDelta / columns));
  const rooms = new Map<string, PlacedMarker>();
  for (const marker of seen) {
    const { latitude, longitude } = marker.position;
    const room = `${Math.floor(latitude / height)} ${Math.floor(longitude / width)}`;
    if (!rooms.has(room)) rooms.set(room, marker);
  }
  return [...rooms.values()];
}
