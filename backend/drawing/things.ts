import { seedOf } from '../core/random';
import { escaped } from './render';

const logoColours = [
  ['#0f3d5e', '#f2a33a'],
  ['#5b2d1f', '#e8c07a'],
  ['#1f5d46', '#c9e265'],
  ['#3c3f4a', '#e0672f'],
];

/** The logo of a company: its initials on a road, and its name. */
export function logo(name: string): string {
  const [ground, road] = logoColours[Math.abs(seedOf(name)) % logoColours.length];
  const [first, ...rest] = name.split(' ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 300" width="300" height="300">
    <rect width="300" height="300" fill="#fff"/>
    <path d="M150 24 L262 64 V150 Q262 222 150 262 Q38 222 38 150 V64Z" fill="${ground}"/>
    <path d="M126 246 L142 118 H158 L174 246 Q162 256 150 260 Q138 256 126 246Z" fill="${road}"/>
    <path d="M150 130 V146 M150 160 V182 M150 198 V228" stroke="${ground}" stroke-width="5"/>
    <text x="150" y="104" text-anchor="middle" font-weight="600" font-size="52" fill="#fff">${escaped(
      name
        .split(' ')
        .map(word => word[0])
        .join(''),
    )}</text>
    <text x="150" y="288" text-anchor="middle" font-weight="600" font-size="21" fill="${ground}">${escaped(`${first.toUpperCase()} ${rest.join(' ')}`)}</text>
  </svg>`;
}

/** A wheel position from above: one or two tyres, and half of the axle. */
export function wheel(image: string): string {
  const tyres = image.includes('double') ? [30, 78] : [54];
  const grooves = (x: number) =>
    [10, 20, 30].map(step => `<path d="M${x + step} 22 V138" stroke="#4a4f57" stroke-width="2.5"/>`).join('');
  const drawn = tyres.map(
    x => `<rect x="${x}" y="14" width="40" height="132" rx="13" fill="#23262b"/>${grooves(x)}`,
  );
  const side = image.includes('right') ? 'translate(240 0) scale(-1 1)' : 'translate(0 0)';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 160" width="480" height="320">
    <g transform="${side}"><rect x="60" y="71" width="180" height="18" fill="#9aa3ae"/>${drawn.join('')}</g></svg>`;
}

const cardKinds: Record<string, { title: string; colours: [string, string] }> = {
  licence: { title: 'DRIVING LICENCE', colours: ['#f3c9d3', '#cfd9ee'] },
  tacho: { title: 'DRIVER CARD', colours: ['#ffffff', '#cfe0f2'] },
  cpc: { title: 'DRIVER QUALIFICATION CARD', colours: ['#dff0da', '#c9dcee'] },
};

/** A specimen of a driver's card. */
export function driverCard(kind: string, name: string): string | undefined {
  const card = cardKinds[kind];
  if (!card) return undefined;
  const line = (y: number, width: number) =>
    `<rect x="176" y="${y}" width="${width}" height="8" rx="4" fill="#57657a" opacity=".55"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 430 270" width="860" height="540">
    <defs><linearGradient id="card" x2="1" y2="1"><stop stop-color="${card.colours[0]}"/><stop offset="1" stop-color="${card.colours[1]}"/></linearGradient></defs>
    <rect width="430" height="270" fill="#6d5f52"/><rect x="12" y="12" width="406" height="246" rx="16" fill="url(#card)"/>
    <rect x="12" y="12" width="406" height="44" rx="16" fill="#22418c" opacity=".9"/>
    <text x="34" y="42" font-weight="600" font-size="19" fill="#fff">${card.title}</text><text x="396" y="42" text-anchor="end" font-weight="600" font-size="19" fill="#fff">UK</text>
    <rect x="34" y="78" width="118" height="146" rx="6" fill="#b9c4d3"/><circle cx="93" cy="132" r="27" fill="#8592a6"/><path d="M48 224 Q52 172 93 170 Q134 172 138 224Z" fill="#8592a6"/>
    <text x="176" y="98" font-weight="600" font-size="19" fill="#1b2740">${escaped(name.toUpperCase())}</text>
    ${line(118, 170)}${line(140, 128)}${line(162, 196)}${line(184, 150)}
    <text x="176" y="226" font-size="14" fill="#b3323e" font-weight="600" letter-spacing="3">SPECIMEN</text>
  </svg>`;
}
