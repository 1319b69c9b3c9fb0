import 'leaflet/dist/leaflet.css';

import {
  circleMarker,
  control,
  divIcon,
  latLngBounds,
  map as createMap,
  marker as createMarker,
  tileLayer,
  type Map as BrowserMap,
  type Marker,
} from 'leaflet';

import { appConstants } from '@/constants/appConstants';
import { colors } from '@/theme';

import type { MapMarker, MapPosition, MapRegion } from '../FleetMap';
import { addGround } from './groundLayer';
import { glideMs } from './useDrawnMarkers';

export type { BrowserMap, Marker };

export function openMap(element: HTMLElement, region: MapRegion): BrowserMap {
  const map = createMap(element, {
    zoomControl: false,
    attributionControl: false,
    zoomSnap: 0,
    minZoom: 3,
    maxZoom: 17,
  });
  map.fitBounds(toBounds(region), { animate: false });

  if (appConstants.mapTiles) {
    tileLayer(appConstants.mapTiles, { attribution: '© OpenStreetMap contributors' }).addTo(map);
    control.attribution({ position: 'topright', prefix: false }).addTo(map);
  } else {
    addGround(map);
  }
  return map;
}

const toBounds = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  );

export function showRegion(map: BrowserMap, region: MapRegion, durationMs: number) {
  // Under another screen the map has no size, and would fail to move.
  if (map.getContainer().clientHeight === 0) return;
  map.flyToBounds(toBounds(region), { duration: durationMs / 1000 });
}

export function shownRegion(map: BrowserMap): MapRegion {
  const bounds = map.getBounds();
  const { lat, lng } = bounds.getCenter();
  return {
    latitude: lat,
    longitude: lng,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

/** Adds the buttons. Gives the function that removes them. */
export function addZoomControls(map: BrowserMap, coveredBelow: number): () => void {
  const buttons = control.zoom({ position: 'bottomright' }).addTo(map);
  buttons.getContainer()!.style.marginBottom = `${coveredBelow + 10}px`;
  return () => void buttons.remove();
}

/** Shows the user's position, if the browser already allows that. Never asks. */
export function followUser(map: BrowserMap): () => void {
  const dot = circleMarker([0, 0], {
    radius: 7,
    color: colors.white,
    fillColor: colors.blue,
    fillOpacity: 1,
    interactive: false,
  });
  let watch: number | undefined;
  let isOver = false;
  void navigator.permissions?.query({ name: 'geolocation' }).then(({ state }) => {
    if (state !== 'granted' || isOver) return;
    watch = navigator.geolocation.watchPosition(({ coords }) => {
      dot.setLatLng([coords.latitude, coords.longitude]).addTo(map);
    });
  });
  return () => {
    isOver = true;
    if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  };
}

const toLatLng = ({ latitude, longitude }: MapPosition): [number, number] => [latitude, longitude];
const toPosition = (marker: Marker): MapPosition => {
  const { lat, lng } = marker.getLatLng();
  return { latitude: lat, longitude: lng };
};

/** Puts an element on the map, with its foot at the marker's position. */
export function addMarker(
  map: BrowserMap,
  element: HTMLElement,
  { position, label, isUrgent, isDraggable }: MapMarker,
  onPress: (position: MapPosition) => void,
): Marker {
  const marker = createMarker(toLatLng(position), {
    icon: divIcon({ className: '', iconSize: undefined, html: element }),
    zIndexOffset: isUrgent ? 10000 : 0,
  }).addTo(map);
  const icon = marker.getElement()!;
  icon.setAttribute('aria-label', label);
  Object.assign(icon.style, { width: 'max-content', translate: '-50% -100%' });
  marker.on('click', () => onPress(toPosition(marker)));
  marker.on('keydown', ({ originalEvent }) => {
    if (originalEvent.key === 'Enter') onPress(toPosition(marker));
  });
  if (isDraggable) dragAfterLongPress(map, marker);
  return marker;
}

const longPressMs = 500;

/** Without a long press first, whoever pushes the map would drag vehicles along. */
function dragAfterLongPress(map: BrowserMap, marker: Marker) {
  const icon = marker.getElement()!;
  const follow = (event: PointerEvent) => void marker.setLatLng(map.mouseEventToLatLng(event));
  const swallow = (event: Event) => event.stopPropagation();

  icon.addEventListener('pointerdown', ({ pointerId }) => {
    let finish = () => {};
    const lift = () => {
      stopGliding(marker);
      const isScrollable = map.dragging.enabled();
      map.dragging.disable();
      icon.setPointerCapture(pointerId);
      icon.addEventListener('pointermove', follow);
      // Letting go of the marker isn't a press on it.
      icon.addEventListener('click', swallow, true);
      finish = () => {
        if (isScrollable) map.dragging.enable();
        icon.removeEventListener('pointermove', follow);
        setTimeout(() => icon.removeEventListener('click', swallow, true));
      };
    };
    const timer = setTimeout(lift, longPressMs);
    const end = () => {
      clearTimeout(timer);
      finish();
      map.off('movestart', end);
      endings.forEach(name => window.removeEventListener(name, end));
    };
    map.on('movestart', end);
    endings.forEach(name => window.addEventListener(name, end));
  });
}

const endings = ['pointerup', 'pointercancel'];

export const placeMarker = (marker: Marker, position: MapPosition) =>
  void marker.setLatLng(toLatLng(position));

/** The browser moves the marker by itself, so that a hundred at once don't slow the app down. */
export function glideTo(marker: Marker, position: MapPosition) {
  marker.getElement()!.style.transition = `transform ${glideMs}ms linear`;
  placeMarker(marker, position);
}

/** Ends the gliding: the marker follows the map without delay. */
export const stopGliding = (marker: Marker) => void (marker.getElement()!.style.transition = '');
