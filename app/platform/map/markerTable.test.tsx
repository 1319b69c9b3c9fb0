import { Text } from 'react-native';

import type { MapMarker } from '../FleetMap';
import { createMarkerTable } from './markerTable';

const marker = (id: string, latitude: number, longitude: number, isUrgent = false): MapMarker => ({
  id,
  position: { latitude, longitude },
  label: id,
  look: <Text>{id}</Text>,
  isUrgent,
});
const britain = { latitude: 54, longitude: -1, latitudeDelta: 10, longitudeDelta: 10 };
const leeds = { latitude: 53.8, longitude: -1.5, latitudeDelta: 0.2, longitudeDelta: 0.2 };
const york = { latitude: 53.96, longitude: -1.09 };

test('a vehicle that drives into the picture is drawn, one that leaves it is not', () => {
  const table = createMarkerTable();
  table.setMarkers([marker('lorry', 53.8, -1.5), marker('van', york.latitude, york.longitude)]);
  expect(table.lookAt(leeds).map(({ id }) => id)).toEqual(['lorry']);
  expect(table.hasMoves()).toBe(false);

  table.move('lorry', { latitude: 53.82, longitude: -1.51 });
  // The marker is gliding to its new place by itself: a changed position would cut that short.
  expect(table.lookAt(leeds)).toMatchObject([{ id: 'lorry', position: { latitude: 53.8, longitude: -1.5 } }]);

  table.move('lorry', york);
  table.move('van', { latitude: 53.81, longitude: -1.52 });
  table.move('unknown', york);
  expect(table.hasMoves()).toBe(true);
  expect(table.lookAt(leeds)).toMatchObject([{ id: 'van', position: { latitude: 53.81, longitude: -1.52 } }]);
});

test('a moved vehicle stays where it is until a new list has a new place for it', () => {
  const table = createMarkerTable();
  const placeOfLorry = () => table.lookAt(britain).find(({ id }) => id === 'lorry')?.position;
  table.setMarkers([marker('lorry', 53.8, -1.5)]);
  table.move('lorry', york);

  table.setMarkers([marker('lorry', 53.8, -1.5), marker('van', 52, -1)]);
  expect(placeOfLorry()).toEqual(york);
  table.setMarkers([marker('lorry', 53.7, -1.4)]);
  expect(placeOfLorry()).toEqual({ latitude: 53.7, longitude: -1.4 });
});

test('vehicles on the map keep their turns, whatever changes: Android would show some of them twice', () => {
  const table = createMarkerTable();
  const drawn = () => table.lookAt(leeds).map(({ id }) => id);
  table.setMarkers([marker('lorry', 53.8, -1.5), marker('van', 53.82, -1.5), marker('car', 53.84, -1.5)]);
  expect(drawn()).toEqual(['lorry', 'van', 'car']);

  table.setMarkers([
    marker('bus', 53.78, -1.5),
    marker('lorry', 53.79, -1.5),
    marker('car', 53.84, -1.5, true),
  ]);
  expect(drawn()).toEqual(['lorry', 'car', 'bus']);
});

test('a large fleet is thinned out where it is crowded, and shows its urgent vehicles first', () => {
  const table = createMarkerTable();
  const depot = Array.from({ length: 2000 }, (_, i) => marker(`${i}`, 53 + i / 1e6, -1.4, i === 1999));
  table.setMarkers([...depot, marker('far', 57, -4)]);

  const drawn = table.lookAt(britain).map(({ id }) => id);
  expect(drawn).toEqual(expect.arrayContaining(['1999', 'far']));
  expect(drawn.length).toBeLessThan(5);

  // Pushing the map doesn't change which markers are shown.
  expect(table.lookAt({ ...britain, latitude: 54.3, longitude: -1.2 }).map(({ id }) => id)).toEqual(drawn);
});

test('where labels would lie over one another, the urgent vehicle keeps its own, until the others drive off', () => {
  const table = createMarkerTable();
  table.setMarkers([
    marker('lorry', 53.8, -1.5),
    marker('van', 53.801, -1.501, true),
    marker('far', 53.85, -1.45),
  ]);
  const crowded = () => table.lookAt(leeds).flatMap(({ id, isCrowded }) => (isCrowded ? id : []));
  expect(crowded()).toEqual(['lorry']);
  table.move('lorry', { latitude: 53.76, longitude: -1.5 });
  expect(crowded()).toEqual([]);
});

test('a finger on a pile means all of it, until they stand in one place', () => {
  const table = createMarkerTable();
  table.setMarkers([marker('lorry', 53.8, -1.5), marker('van', 53.9, -1.4), marker('far', 57, -4)]);
  const closer = table.pileAt('van', britain)!;
  expect(closer.latitudeDelta).toBeLessThan(1);
  expect(table.lookAt(closer).map(({ id }) => id)).toEqual(['lorry', 'van']);
  expect(table.pileAt('van', closer)).toBeUndefined();

  table.setMarkers([marker('lorry', 53.8, -1.5), marker('van', 53.8, -1.5)]);
  expect(table.pileAt('van', britain)).toBeUndefined();
});
