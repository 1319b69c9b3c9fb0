import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { fetchCode } from './fetchCode';
import type { FleetMapHandle, FleetMapProps, MapMarker, MapPosition, MapRegion } from './FleetMap';
import type { BrowserMap, Marker } from './map/browserMap';
import { closerMs, useDrawnMarkers } from './map/useDrawnMarkers';

export type { FleetMapHandle, FleetMapProps, MapMarker, MapPosition, MapRegion };

type OpenMap = { map: BrowserMap; tools: typeof import('./map/browserMap') };

const noMarkers: MapMarker[] = [];

export function FleetMap(props: FleetMapProps) {
  const { ref, initialRegion, markers = noMarkers, isScrollable = true, hasZoomControls = false } = props;
  const { coveredBelow = 0, onReady, onPress, onMarkerPress } = props;
  const element = useRef<HTMLDivElement>(null);
  /**
   * Counts how often the map has come into sight. Under another screen it has no size, and can't be laid out: then it
   * opens when it is back in sight.
   */
  const [sights, setSights] = useState(0);
  const [open, setOpen] = useState<OpenMap>();
  const [onMap] = useState(() => new Map<string, Marker>());
  const { drawn, pileAt, followRegion, moveMarker } = useDrawnMarkers(markers);

  useImperativeHandle(
    ref,
    () => ({
      animateToRegion(region, durationMs) {
        if (open) open.tools.showRegion(open.map, region, durationMs);
      },
      moveMarker(id, position) {
        moveMarker(id, position);
        const marker = onMap.get(id);
        if (marker) open?.tools.glideTo(marker, position);
      },
    }),
    [open, onMap, moveMarker],
  );

  const press = useEffectEvent(() => onPress?.());
  const start = useEffectEvent((tools: OpenMap['tools']) => {
    // The user may have opened another screen meanwhile.
    if (open || !element.current?.clientHeight) return;
    const map = tools.openMap(element.current, initialRegion);
    map.on('click', () => press());
    map.on('zoomstart', () => onMap.forEach(tools.stopGliding));
    map.on('moveend', () => followRegion(tools.shownRegion(map)));
    followRegion(tools.shownRegion(map));
    setOpen({ map, tools });
  });
  useEffect(() => {
    if (!sights) return;
    let isGone = false;
    void fetchCode(() => import('./map/browserMap')).then(tools => !isGone && start(tools));
    return () => {
      isGone = true;
    };
  }, [sights]);
  useEffect(() => () => void open?.map.remove(), [open]);

  const reportReady = useEffectEvent(() => onReady?.());
  useEffect(() => {
    if (!open) return;
    reportReady();
    return open.tools.followUser(open.map);
  }, [open]);

  useEffect(() => {
    if (isScrollable) open?.map.dragging.enable();
    else open?.map.dragging.disable();
  }, [open, isScrollable]);

  useEffect(() => {
    if (open && hasZoomControls) return open.tools.addZoomControls(open.map, coveredBelow);
  }, [open, hasZoomControls, coveredBelow]);

  function fit({ nativeEvent }: LayoutChangeEvent) {
    if (!nativeEvent.layout.height) return;
    if (open) open.map.invalidateSize();
    else setSights(count => count + 1);
  }

  return (
    <View style={styles.map} onLayout={fit}>
      <div ref={element} style={{ position: 'absolute', inset: 0 }} />
      {open &&
        drawn.map(marker => (
          <DrawnMarker
            key={marker.id}
            open={open}
            onMap={onMap}
            marker={marker}
            onPress={(id, position) => {
              const pile = pileAt(marker);
              if (pile) open.tools.showRegion(open.map, pile, closerMs);
              else onMarkerPress?.(id, position);
            }}
          />
        ))}
    </View>
  );
}

type DrawnMarkerProps = {
  open: OpenMap;
  onMap: Map<string, Marker>;
  marker: MapMarker;
  onPress: FleetMapProps['onMarkerPress'];
};

function DrawnMarker({ open, onMap, marker, onPress }: DrawnMarkerProps) {
  const { id, look } = marker;
  const { latitude, longitude } = marker.position;
  const [element] = useState(() => document.createElement('div'));

  const press = useEffectEvent((position: MapPosition) => onPress?.(id, position));
  const add = useEffectEvent(() =>
    open.tools.addMarker(open.map, element, marker, position => press(position)),
  );
  useEffect(() => {
    const placed = add();
    onMap.set(id, placed);
    return () => {
      onMap.delete(id);
      placed.remove();
    };
  }, [onMap, id]);

  useEffect(() => {
    const placed = onMap.get(id);
    if (placed) open.tools.placeMarker(placed, { latitude, longitude });
  }, [open, onMap, id, latitude, longitude]);

  return createPortal(look, element);
}

const styles = StyleSheet.create({
  // Leaflet gives its own parts a `z-index` of up to 1000: none of them may lie over the screen's.
  map: { ...StyleSheet.absoluteFill, zIndex: 0, isolation: 'isolate' },
});
