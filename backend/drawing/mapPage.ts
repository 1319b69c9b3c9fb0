import { roads, type Road } from '../domains/roads';
import { escaped } from './render';

/** Points of the map in units of its drawing; north is up. */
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

function ground(): string {
  const areas = towns.map(([, latitude, longitude, size]) => {
    const [x, y] = project([latitude, longitude]);
    return `<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 0.8}" fill="#e2e0da"/>`;
  });
  const lines = Object.values(roads).map(
    points =>
      `<path d="${path(points)}" stroke="#d98a34" stroke-width="26"/><path d="${path(points)}" stroke="#ffd08a" stroke-width="17"/>`,
  );
  const names = towns.map(([name, latitude, longitude]) => {
    const [x, y] = project([latitude, longitude]);
    return `<text x="${x}" y="${y}">${name}</text>`;
  });
  const signs = Object.entries(roads).map(([name, points]) => {
    const [x, y] = project(points[Math.floor(points.length / 2)]);
    const number = name.split(' ')[0];
    return `<rect x="${x - 62}" y="${y - 30}" width="124" height="52" rx="9" fill="#05683a"/><text class="sign" x="${x}" y="${y + 12}">${number}</text>`;
  });
  return `${areas.join('')}<g fill="none" stroke-linejoin="round" stroke-linecap="round">${lines.join('')}</g>${names.join('')}${signs.join('')}`;
}

const page = (title: string, body: string) => `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title><style>
  html, body { margin: 0; height: 100%; overflow: hidden; background: #edf0e4; font-family: Helvetica, Arial, sans-serif; }
  svg { width: 100%; height: 100%; display: block; }
  text { font: 600 44px Helvetica, Arial, sans-serif; fill: #59606b; text-anchor: middle; paint-order: stroke; stroke: #fffc; stroke-width: 8px; }
  .sign { font-size: 34px; fill: #fff; stroke: none; }
  #map { transition: transform 1s linear; }
</style></head><body>${body}</body></html>`;

const pin = (colour: string) =>
  `<circle r="46" fill="${colour}" stroke="#fff" stroke-width="12"/><path d="M-22 -12 H8 V14 H-22Z M12 -4 H22 L28 6 V14 H12Z" fill="#fff"/>`;

export const notFoundPage = () => page('Not Found', '');

/** Follows a vehicle while it drives. */
export function livePage(
  registration: string,
  at: { latitude: number; longitude: number },
  event: string,
): string {
  return page(
    registration,
    `<svg viewBox="-600 -900 1200 1800" preserveAspectRatio="xMidYMid slice"><g id="map">${ground()}</g><g>${pin('#2c478b')}</g>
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

/** The road that a vehicle took on one day. */
export function dayPage(registration: string, road: Road): string {
  const points = roads[road].map(project);
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  const [left, top] = [Math.min(...xs) - 260, Math.min(...ys) - 320];
  const [width, height] = [Math.max(...xs) - left + 260, Math.max(...ys) - top + 320];
  const end = (at: [number, number], colour: string) =>
    `<g transform="translate(${at.join(' ')})">${pin(colour)}</g>`;
  return page(
    registration,
    `<svg viewBox="${left} ${top} ${width} ${height}">${ground()}
    <path d="${path(roads[road])}" fill="none" stroke="#2c478b" stroke-width="16" stroke-dasharray="34 20" stroke-linecap="round"/>
    ${end(points[0], '#05683a')}${end(points[points.length - 1], '#c8322b')}</svg>`,
  );
}

/** A page of text, such as the privacy policy. */
export const textPage = (
  title: string,
  paragraphs: string[],
) => `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title><style>
  body { font: 16px/1.6 Helvetica, Arial, sans-serif; color: #222b3a; max-width: 640px; margin: 0 auto; padding: 24px; } h1 { color: #2c478b; }
</style></head><body><h1>${escaped(title)}</h1>${paragraphs.map(text => `<p>${escaped(text)}</p>`).join('')}</body></html>`;
