import { createRandom, seedOf, type Random } from '../core/random';

type Light = { sky: [string, string]; hills: string[]; ground: string; sun?: string; lamps?: boolean };

const lights: Record<string, Light> = {
  dawn: { sky: ['#5d6fa3', '#f6b27a'], hills: ['#6a5f7e', '#4b4560'], ground: '#38363f', sun: '#ffe2ad' },
  day: { sky: ['#5f9fd6', '#d8ebf6'], hills: ['#7fa37a', '#5b8a58'], ground: '#6b7075', sun: '#fff7d6' },
  rain: { sky: ['#6f7a85', '#b4bcc3'], hills: ['#75827f', '#57645f'], ground: '#4a4f55' },
  dusk: { sky: ['#2f3566', '#e2806a'], hills: ['#433b5e', '#2c2945'], ground: '#26252e', sun: '#ffc08a' },
  night: { sky: ['#0c1330', '#2a3560'], hills: ['#161d38', '#10162b'], ground: '#14161d', lamps: true },
  snow: { sky: ['#a9b9c9', '#eef3f7'], hills: ['#dfe7ee', '#c9d5df'], ground: '#e8edf1' },
};

const liveries = ['#1f5d8c', '#a8322d', '#2f6f57', '#d8a11f', '#54407a', '#e9ecef'];

/** A hill from edge to edge. */
function hill(random: Random, height: number, colour: string) {
  const points = Array.from({ length: 7 }, (_, i) => `${i * 100} ${height - random.int(0, 60)}`);
  return `<path d="M0 460 L${points.join(' L')} L600 460Z" fill="${colour}"/>`;
}

const wheel = (x: number) =>
  `<circle cx="${x}" cy="394" r="17" fill="#17181b"/><circle cx="${x}" cy="394" r="8" fill="#a3a9b1"/>`;

/** An articulated lorry from the side. Small, so that it stays whole where the app cuts the picture to a strip. */
function lorry(random: Random, hasLamps = false) {
  const [trailer, cab] = [random.pick(liveries), random.pick(liveries)];
  const beam = hasLamps ? '<path d="M494 372 L760 330 V420 L494 384Z" fill="#ffefb0" opacity=".5"/>' : '';
  return `<g transform="translate(${random.int(115, 145)} 164) scale(.6)">
    <ellipse cx="290" cy="412" rx="220" ry="9" opacity=".3"/>${beam}
    <rect x="84" y="252" width="314" height="126" rx="4" fill="${trailer}"/><path d="M84 340 H398" stroke="#fff" stroke-opacity=".6" stroke-width="8"/>
    <rect x="84" y="376" width="400" height="10" fill="#2a2d32"/>
    <path d="M408 384 V276 Q408 264 420 264 H458 Q470 264 474 276 L494 332 V384Z" fill="${cab}"/><path d="M440 280 H462 L480 326 H440Z" fill="${hasLamps ? '#ffe9a8' : '#c9dfee'}"/>
    ${[130, 168, 206, 424, 470].map(wheel).join('')}</g>`;
}

const drops = (random: Random, isSnow: boolean) =>
  Array.from({ length: 90 }, () => {
    const [x, y] = [random.int(0, 600), random.int(0, 450)];
    return isSnow
      ? `<circle cx="${x}" cy="${y}" r="${random.int(1, 3)}" fill="#fff"/>`
      : `<path d="M${x} ${y} l-5 20" stroke="#fff" stroke-opacity=".35" stroke-width="1.6"/>`;
  }).join('');

/** A photo that drivers share: "dawn-3", "rain-1". The number changes hills, lorry and sun. */
export function roadPhoto(name: string): string | undefined {
  const [time] = name.split('-');
  const light = lights[time];
  if (!light) return undefined;
  const random = createRandom(seedOf(name));
  const { sky, hills, ground, sun, lamps } = light;
  const stars = Array.from(
    { length: lamps ? 60 : 0 },
    () => `<circle cx="${random.int(0, 600)}" cy="${random.int(0, 230)}" r="1.3" fill="#fff"/>`,
  ).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 450" width="900" height="675">
    <defs>
      <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset=".8" stop-color="${sky[1]}"/></linearGradient>
      <radialGradient id="sun"><stop stop-color="${sun}"/><stop offset=".25" stop-color="${sun}" stop-opacity=".8"/><stop offset="1" stop-color="${sun}" stop-opacity="0"/></radialGradient>
    </defs>
    <rect width="600" height="450" fill="url(#sky)"/>${stars}
    ${sun ? `<circle cx="${random.int(90, 510)}" cy="${random.int(90, 210)}" r="120" fill="url(#sun)"/>` : ''}
    ${hills.map((colour, i) => hill(random, 270 + i * 50, colour)).join('')}
    <rect y="366" width="600" height="84" fill="${ground}"/><path d="M0 430 H600" stroke="#fff" stroke-opacity=".75" stroke-width="5" stroke-dasharray="46 34"/>
    ${lorry(random, lamps)}${time === 'rain' || time === 'snow' ? drops(random, time === 'snow') : ''}
  </svg>`;
}
