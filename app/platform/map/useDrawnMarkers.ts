import { useEffect, useState } from 'react';

import type { MapMarker, MapRegion } from '../FleetMap';
import { createMarkerTable, type PlacedMarker } from './markerTable';

/** The time in which the map comes closer to a pile of markers. */
export const closerMs = 500;

/** The time in which a marker glides to a new place. */
export const glideMs = 1000;

const lookAgainMs = 1000;

/** The markers that the map draws. React hears of moves only when they change who is in the picture, or who has room in it. */
export function useDrawnMarkers(markers: MapMarker[]) {
  const [table] = useState(createMarkerTable);
  const [region, setRegion] = useState<MapRegion>();
  const [placed, setPlaced] = useState<PlacedMarker[]>([]);

  useEffect(() => {
    table.setMarkers(markers);
    // None before the map is ready, which tells the region: react-native-maps 1.27.2 ends the app on an iPhone that draws a
    // map with its markers at once.
    if (!region) return;
    const look = () => setPlaced(table.lookAt(region));
    look();
    const timer = setInterval(() => table.hasMoves() && look(), lookAgainMs);
    return () => clearInterval(timer);
  }, [table, markers, region]);

  const byId = new Map(markers.map(marker => [marker.id, marker]));
  const drawn = placed.flatMap(({ id, position, isCrowded }) => {
    const marker = byId.get(id);
    if (!marker) return [];
    return { ...marker, position, isCrowded, look: (isCrowded && marker.smallLook) || marker.look };
  });

  /** Where a press leads that can't mean one marker alone: closer to those that lie over one another. */
  const pileAt = ({ id, isCrowded }: (typeof drawn)[number]) =>
    isCrowded && region ? table.pileAt(id, region) : undefined;
  return { drawn, pileAt, followRegion: setRegion, moveMarker: table.move };
}
