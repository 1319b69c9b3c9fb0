import { useEffect, useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import MapView, { Marker, type MapMarker as NativeMarker } from 'react-native-maps';

import { colors } from '@/theme';

import { closerMs, glideMs, useDrawnMarkers } from './map/useDrawnMarkers';

export type MapPosition = { latitude: number; longitude: number };

/** A part of the map: its centre, and how many degrees it spans. */
export type MapRegion = MapPosition & { latitudeDelta: number; longitudeDelta: number };

export type MapMarker = {
  id: string;
  position: MapPosition;
  /** Names the marker for those who can't see it. */
  label: string;
  /** What stands on the map, with its foot at the position. */
  look: ReactElement;
  /** Drawn instead of `look` where the markers stand too close. */
  smallLook?: ReactElement;
  /** The look changes by itself, as a spinner does. */
  isAnimated?: boolean;
  /** The user can move the marker, after a long press. */
  isDraggable?: boolean;
  /** Drawn before others where the map is crowded. */
  isUrgent?: boolean;
};

export type FleetMapHandle = {
  animateToRegion(region: MapRegion, durationMs: number): void;
  /** Lets a marker glide to a new place. Cheap enough to be called many times a second. */
  moveMarker(id: string, position: MapPosition): void;
};

export type FleetMapProps = {
  ref?: Ref<FleetMapHandle>;
  initialRegion: MapRegion;
  markers?: MapMarker[];
  isScrollable?: boolean;
  hasZoomControls?: boolean;
  /** How much of the map's lower edge lies under something else, in points. */
  coveredBelow?: number;
  onReady?: () => void;
  /** A tap beside the markers. */
  onPress?: () => void;
  onMarkerPress?: (id: string, position: MapPosition) => void;
};

const noMarkers: MapMarker[] = [];

/** An iPhone reports a press on a marker as a press on the map, too, this much later. */
const doublePressMs = 600;

/** A map with the user's own position. It fills the view that it stands in. */
export function FleetMap(props: FleetMapProps) {
  const { ref, initialRegion, markers = noMarkers, isScrollable = true, hasZoomControls = false } = props;
  const { coveredBelow = 0, onReady, onPress, onMarkerPress } = props;
  const map = useRef<MapView>(null);
  const onMap = useRef(new Map<string, NativeMarker>());
  const markerPressedAt = useRef(0);
  const { drawn, pileAt, followRegion, moveMarker } = useDrawnMarkers(markers);

  useImperativeHandle(
    ref,
    () => ({
      animateToRegion: (region, durationMs) => map.current?.animateToRegion(region, durationMs),
      moveMarker(id, position) {
        moveMarker(id, position);
        onMap.current.get(id)?.animateMarkerToCoordinate(position, glideMs);
      },
    }),
    [moveMarker],
  );

  return (
    <MapView
      ref={map}
      style={StyleSheet.absoluteFill}
      initialRegion={initialRegion}
      customMapStyle={mapStyle}
      mapPadding={{ top: 0, right: 0, bottom: coveredBelow, left: 0 }}
      showsUserLocation
      showsMyLocationButton={false}
      toolbarEnabled={false}
      scrollEnabled={isScrollable}
      zoomControlEnabled={hasZoomControls}
      onMapReady={() => {
        followRegion(initialRegion);
        onReady?.();
      }}
      onRegionChangeComplete={followRegion}
      onPress={({ nativeEvent }) => {
        const isOnMarker =
          nativeEvent.action === 'marker-press' || Date.now() - markerPressedAt.current < doublePressMs;
        if (!isOnMarker) onPress?.();
      }}
    >
      {drawn.map(marker => (
        <DrawnMarker
          key={marker.id}
          ref={native => {
            if (native) onMap.current.set(marker.id, native);
            else onMap.current.delete(marker.id);
          }}
          marker={marker}
          onPress={position => {
            markerPressedAt.current = Date.now();
            const pile = pileAt(marker);
            if (pile) map.current?.animateToRegion(pile, closerMs);
            else onMarkerPress?.(marker.id, position);
          }}
        />
      ))}
    </MapView>
  );
}

type DrawnMarkerProps = {
  ref: Ref<NativeMarker>;
  marker: MapMarker;
  onPress: (position: MapPosition) => void;
};

/**
 * Android draws a marker from a snapshot of its view, which is slow to take: so it is renewed only this long after a
 * change.
 */
const drawingMs = 1500;

function DrawnMarker({ ref, marker, onPress }: DrawnMarkerProps) {
  const { position, label, isAnimated = false, isDraggable, isUrgent } = marker;
  const [look, setLook] = useState(marker.look);
  if (!isSameLook(look, marker.look)) setLook(marker.look);
  const [settledLook, setSettledLook] = useState<ReactElement>();
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const timer = setTimeout(() => setSettledLook(look), drawingMs);
    return () => clearTimeout(timer);
  }, [look]);

  return (
    <Marker
      ref={ref}
      coordinate={position}
      accessibilityLabel={label}
      anchor={{ x: 0.5, y: 1 }}
      // Apple's maps ignore `anchor` and centre the marker.
      centerOffset={{ x: 0, y: -height / 2 }}
      draggable={isDraggable}
      zIndex={isUrgent ? 1 : 0}
      tracksViewChanges={isAnimated || settledLook !== look}
      onPress={({ nativeEvent }) => onPress(nativeEvent.coordinate)}
    >
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{look}</View>
    </Marker>
  );
}

/** Whether two elements would draw the same: each drawing of the screen makes new ones. */
function isSameLook(a: ReactElement, b: ReactElement): boolean {
  if (a === b) return true;
  const [before, after] = [a.props, b.props] as Record<string, unknown>[];
  const names = Object.keys(after);
  return (
    a.type === b.type &&
    names.length === Object.keys(before).length &&
    names.every(name => Object.is(before[name], after[name]))
  );
}

const mapStyle = [
  { featureType: 'road.highway', elementType: 'geometry.stroke', stylers: [{ color: colors.errorOrange }] },
];
