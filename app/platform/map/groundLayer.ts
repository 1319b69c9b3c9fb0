import { gridLayer, type Coords, type Map as BrowserMap } from 'leaflet';

import { colors, fonts } from '@/theme';

import { roads, towns } from './britain';
// From Natural Earth, which is in the public domain: rings as [longitude, latitude, …].
import coast from './coast.json';

/** Draws coast, main roads and towns where no server gives pictures of the map: enough to see where a lorry is. */
export function addGround(map: BrowserMap) {
  map.getContainer().style.background = look.sea;
  Object.assign(gridLayer({ tileSize: tileLength }), { createTile: drawTile }).addTo(map);
}

const look = {
  sea: '#DBE4F0',
  land: '#F8F8F4',
  shore: '#C3CFE0',
  road: colors.white,
  roadEdge: colors.errorOrange,
  town: colors.textGrey,
};

const tileLength = 256;
/** Sharp enough for zooms between two steps as well. */
const density = Math.min(window.devicePixelRatio * 1.5, 2);

/** The zoom in whose pixels the shapes are made, once for all zooms. */
const shapeZoom = 6;
const worldLength = tileLength * 2 ** shapeZoom;

type Point = { x: number; y: number };

function toPoint(latitude: number, longitude: number): Point {
  const sin = Math.sin((latitude * Math.PI) / 180);
  return {
    x: ((longitude + 180) / 360) * worldLength,
    y: (0.5 - Math.log((1 + sin) / (1 - sin)) / (4 * Math.PI)) * worldLength,
  };
}

const land = new Path2D();
for (const ring of coast) {
  for (let i = 0; i < ring.length; i += 2) {
    const { x, y } = toPoint(ring[i + 1], ring[i]);
    if (i === 0) land.moveTo(x, y);
    else land.lineTo(x, y);
  }
  land.closePath();
}

const motorways = new Path2D();
const trunkRoads = new Path2D();
for (const { name, course } of roads) {
  const points: Point[] = [];
  for (let i = 0; i < course.length; i += 2) points.push(toPoint(course[i], course[i + 1]));
  addCurve(name.startsWith('M') ? motorways : trunkRoads, points);
}

/** A smooth line through all the points. */
function addCurve(path: Path2D, points: Point[]) {
  path.moveTo(points[0].x, points[0].y);
  for (let i = 1; i < points.length; i++) {
    const [from, to] = [points[i - 1], points[i]];
    const [before, after] = [points[i - 2] ?? from, points[i + 1] ?? to];
    path.bezierCurveTo(
      from.x + (to.x - before.x) / 6,
      from.y + (to.y - before.y) / 6,
      to.x - (after.x - from.x) / 6,
      to.y - (after.y - from.y) / 6,
      to.x,
      to.y,
    );
  }
}

function drawTile({ x, y, z }: Coords): HTMLCanvasElement {
  const tile = document.createElement('canvas');
  tile.width = tile.height = tileLength * density;
  // Otherwise seams show between tiles that are drawn a little larger or smaller.
  tile.style.mixBlendMode = 'plus-lighter';
  // The tiles are small: without the graphics card they are drawn sooner.
  const pen = tile.getContext('2d', { willReadFrequently: true })!;
  pen.scale(density, density);
  pen.fillStyle = look.sea;
  pen.fillRect(0, 0, tileLength, tileLength);

  pen.save();
  pen.translate(-x * tileLength, -y * tileLength);
  const scale = 2 ** (z - shapeZoom);
  pen.scale(scale, scale);
  const stroke = (path: Path2D, color: string, width: number) => {
    pen.strokeStyle = color;
    pen.lineWidth = width / scale;
    pen.stroke(path);
  };
  pen.lineJoin = pen.lineCap = 'round';
  pen.fillStyle = look.land;
  pen.fill(land);
  stroke(land, look.shore, 1);
  const width = Math.min(Math.max(z - 5, 1), 8);
  stroke(trunkRoads, look.roadEdge, width * 0.6 + 0.8);
  stroke(motorways, look.roadEdge, width + 1.2);
  stroke(trunkRoads, look.road, width * 0.6);
  stroke(motorways, look.road, width);
  pen.restore();

  // A name that reaches over the tile's edge goes on in the next one.
  pen.font = `12px ${fonts.ltAvenior}, sans-serif`;
  pen.textAlign = 'center';
  pen.fillStyle = look.town;
  pen.strokeStyle = look.land;
  pen.lineWidth = 3;
  for (const [name, latitude, longitude, fromZoom] of towns) {
    if (z < fromZoom) continue;
    const point = toPoint(latitude, longitude);
    const [left, top] = [point.x * scale - x * tileLength, point.y * scale - y * tileLength];
    pen.strokeText(name, left, top);
    pen.fillText(name, left, top);
  }
  return tile;
}
