import { pageBridge } from '@/platform/pageBridge';

import { roads, type Road } from '../domains/roads';
import { escaped } from './render';

/** The map is drawn around this point, with north at the top. */
const centre = { latitude: 53.85, longitude: -1.45 };
const unitsPerDegree = 9000;
const shrink = Math.cos((centre.latitude * Math.PI) / 180);

const project = ([latitude, longitude]: readonly [number, number]): [number, number] => [
  Math.round((longitude - centre.longitude) * shrink * unitsPerDegree),
  Math.round((centre.latitude - latitude) * unitsPerDegree),
];

const towns: [name: string, latitude: number, longitude: number, size: number][] = [
  ['Leeds', 53.799, -1.548, 520],
  ['York', 53.959, -1.082, 300],
  ['Bradford', 53.794, -1.752, 380],
  ['Manchester', 53.48, -2.242, 700],
  ['Huddersfield', 53.645, -1.785, 260],
  ['Wakefield', 53.683, -1.498, 240],
  ['Harrogate', 53.992, -1.541, 210],
  ['Rochdale', 53.615, -2.155, 220],
  ['Selby', 53.783, -1.067, 120],
  ['Tadcaster', 53.884, -1.262, 80],
  ['Wetherby', 53.928, -1.386, 90],
  ['Garforth', 53.791, -1.382, 90],
  ['Boroughbridge', 54.094, -1.397, 60],
];

const path = (points: readonly (readonly [number, number])[]) =>
  `M${points.map(point => project(point).join(' ')).join('L')}`;

/** Lanes between neighbouring towns, so that the country doesn't look empty. */
const lanes = towns.flatMap(([, ...from], i) =>
  towns.slice(i + 1).flatMap(([, ...to]) => {
    const [[x1, y1], [x2, y2]] = [project([from[0], from[1]]), project([to[0], to[1]])];
    const bend = (x2 - x1) * 0.18;
    const isNear = Math.hypot(x2 - x1, y2 - y1) < 1900;
    return isNear ? `M${x1} ${y1}Q${(x1 + x2) / 2 + bend} ${(y1 + y2) / 2 - bend} ${x2} ${y2}` : [];
  }),
);

/** Something on the map that keeps its size on the screen, however much of the map is visible. */
const placed = (point: readonly [number, number], scale: number, drawing: string) =>
  `<g transform="translate(${project(point).join(' ')}) scale(${scale.toFixed(2)})">${drawing}</g>`;

function ground(scale: number): string {
  const areas = towns.map(([, latitude, longitude, size]) => {
    const [x, y] = project([latitude, longitude]);
    return `<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 0.8}" fill="#e2e0da"/>`;
  });
  const lines = Object.values(roads).map(
    points =>
      `<path d="${path(points)}" stroke="#d98a34" stroke-width="${26 * scale}"/><path d="${path(points)}" stroke="#ffd08a" stroke-width="${17 * scale}"/>`,
  );
  const names = towns.map(([name, ...place]) => placed([place[0], place[1]], scale, `<text>${name}</text>`));
  const signs = Object.entries(roads).map(([name, points]) =>
    placed(
      points[Math.floor(points.length * 0.3)],
      scale,
      `<rect x="-62" y="-30" width="124" height="52" rx="9" fill="#05683a"/><text class="sign" y="12">${name.split(' ')[0]}</text>`,
    ),
  );
  return `${areas.join('')}<g fill="none" stroke-linejoin="round" stroke-linecap="round"><path d="${lanes.join('')}" stroke="#fff" stroke-width="${11 * scale}"/>${lines.join('')}</g>${names.join('')}${signs.join('')}`;
}

const page = (title: string, body: string) => `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title><style>
  html, body { margin: 0; height: 100%; overflow: hidden; background: #edf0e4; font-family: Helvetica, Arial, sans-serif; }
  svg { width: 100%; height: 100%; display: block; }
  text { font: 600 44px Helvetica, Arial, sans-serif; fill: #59606b; text-anchor: middle; paint-order: stroke; stroke: #fffc; stroke-width: 8px; }
  .sign { font-size: 34px; fill: #fff; stroke: none; }
  #map { transition: transform 1s linear; }
</style><script>${pageBridge}</script></head><body>${body}</body></html>`;

const pin = (colour: string) =>
  `<circle r="46" fill="${colour}" stroke="#fff" stroke-width="12"/><path d="M-22 -12 H8 V14 H-22Z M12 -4 H22 L28 6 V14 H12Z" fill="#fff"/>`;

export const notFoundPage = () => page('Not Found', '');

/** The page that follows a vehicle. */
export function livePage(
  registration: string,
  at: { latitude: number; longitude: number },
  event: string,
): string {
  return page(
    registration,
    `<svg viewBox="-600 -900 1200 1800" preserveAspectRatio="xMidYMid slice"><g id="map">${ground(1)}</g><g>${pin('#2c478b')}</g>
    <text y="100">${escaped(registration)}</text></svg>
    <script src="/socket.io/socket.io.min.js"></script><script>
      const show = ({ latitude, longitude }) => {
        const x = (longitude - ${centre.longitude}) * ${shrink * unitsPerDegree}, y = (${centre.latitude} - latitude) * ${unitsPerDegree};
        document.getElementById('map').style.transform = 'translate(' + -x + 'px,' + -y + 'px)';
      };
      show(${JSON.stringify(at)});
      io().on(${JSON.stringify(event).replace(/</g, '\\u003c')}, show);
    </script>`,
  );
}

/** The page with a vehicle's way on one day. */
export function dayPage(registration: string, road: Road): string {
  const line: readonly (readonly [number, number])[] = roads[road];
  const points = line.map(project);
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  const [left, top] = [Math.min(...xs) - 260, Math.min(...ys) - 320];
  const [width, height] = [Math.max(...xs) - left + 260, Math.max(...ys) - top + 320];
  const scale = width / 1200;
  return page(
    registration,
    `<svg viewBox="${left} ${top} ${width} ${height}">${ground(scale)}
    <path d="${path(line)}" fill="none" stroke="#2c478b" stroke-width="${16 * scale}" stroke-dasharray="${34 * scale} ${20 * scale}" stroke-linecap="round"/>
    ${placed(line[0], scale, pin('#05683a'))}${placed(line[line.length - 1], scale, pin('#c8322b'))}</svg>`,
  );
}

/** A page with text, such as the privacy policy. */
export const textPage = (
  title: string,
  paragraphs: string[],
) => `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title><style>
  body { font: 16px/1.6 Helvetica, Arial, sans-serif; color: #222b3a; max-width: 640px; margin: 0 auto; padding: 24px; } h1 { color: #2c478b; }
</style></head><body><h1>${escaped(title)}</h1>${paragraphs.map(text => `<p>${escaped(text)}</p>`).join('')}</body></html>`;
