import { createRandom, seedOf } from '../core/random';

type Scene = { ground: [string, string]; thing: string; fault: string };

const tyre = `<circle cx="200" cy="470" r="330" fill="#26282c"/><circle cx="200" cy="470" r="330" fill="none" stroke="#17181b" stroke-width="46" stroke-dasharray="34 9"/>
  <circle cx="200" cy="470" r="286" fill="none" stroke="#3a3d43" stroke-width="4"/><circle cx="200" cy="470" r="226" fill="none" stroke="#35383d" stroke-width="5"/>
  <circle cx="200" cy="470" r="196" fill="#8f959d"/><circle cx="200" cy="470" r="196" fill="none" stroke="#c9ced6" stroke-width="12"/>
  <path id="brand" d="M-56 470 A256 256 0 0 1 456 470" fill="none"/>`;

const lampCluster = `<rect x="46" y="120" width="310" height="150" rx="18" fill="#2b2e33"/>
  <rect x="60" y="134" width="88" height="122" rx="10" fill="#a8161d"/><rect x="154" y="134" width="88" height="122" rx="10" fill="#e58a1b"/><rect x="248" y="134" width="94" height="122" rx="10" fill="#dfe3e8"/>
  ${[60, 154, 248].map(x => `<path d="M${x + 10} 146 V244 M${x + 28} 146 V244 M${x + 46} 146 V244 M${x + 64} 146 V244" stroke="#fff" stroke-opacity=".22" stroke-width="5"/>`).join('')}`;

const mirror = `<path d="M40 60 L110 90 V250 L40 280Z" fill="#33363b"/><rect x="104" y="44" width="210" height="292" rx="34" fill="#24262a"/>
  <rect x="122" y="62" width="174" height="256" rx="22" fill="#b8cbdc"/><path d="M122 220 H296 V296 Q296 318 274 318 H144 Q122 318 122 296Z" fill="#7f8b86"/><path d="M196 220 L160 318 H252 L222 220Z" fill="#5d6167"/>`;

const wing = `<path d="M0 90 H400 V170 H0Z" fill="#2f5f9e"/><path d="M46 330 A154 154 0 0 1 354 330" fill="none" stroke="#1f2226" stroke-width="34"/><circle cx="200" cy="348" r="116" fill="#2a2c30"/><circle cx="200" cy="348" r="62" fill="#9aa0a8"/>`;

const plate = `<rect x="0" y="0" width="400" height="400" fill="#e9ebee"/><rect x="0" y="250" width="400" height="150" fill="#4a4e55"/>
  <rect x="44" y="128" width="312" height="82" rx="8" fill="#f3c51d" stroke="#1c1c1c" stroke-width="3"/><text x="200" y="188" text-anchor="middle" font-weight="600" font-size="54" letter-spacing="2" fill="#191919">YH20 ACU</text>`;

const curtain = `<rect x="0" y="30" width="400" height="300" fill="#d8dde3"/>${[0, 1, 2, 3, 4, 5, 6, 7].map(i => `<path d="M${i * 54 + 12} 30 V330" stroke="#aab2bd" stroke-width="10"/><rect x="${i * 54 + 4}" y="300" width="17" height="44" fill="#33373d"/>`).join('')}<rect x="0" y="338" width="400" height="26" fill="#5c626b"/>`;

/** The things on drivers' photos, each whole and defective. */
const scenes: Record<string, Scene> = {
  tyre: {
    ground: ['#6f7276', '#43464b'],
    thing: tyre,
    fault:
      '<path d="M196 196 q26 14 34 34 q8 20 40 26" fill="none" stroke="#0b0b0c" stroke-width="15" stroke-linecap="round"/><path d="M200 199 q24 14 31 33 q8 18 36 24" fill="none" stroke="#b7a58a" stroke-width="4" stroke-dasharray="7 4"/>',
  },
  lights: {
    ground: ['#e5e8eb', '#aeb4bb'],
    thing: lampCluster,
    fault:
      '<path d="M154 190 L178 176 L172 134 H154Z M242 256 V206 L214 214 L196 256Z" fill="#1d1f22"/><path d="M178 176 L206 196 L214 214 M206 196 L232 150" stroke="#fff" stroke-width="3" fill="none"/><circle cx="196" cy="226" r="12" fill="#e9e3cf"/>',
  },
  mirror: {
    ground: ['#bcd0e2', '#8fa3b1'],
    thing: mirror,
    fault:
      '<path d="M214 176 L122 120 M214 176 L150 62 M214 176 L262 62 M214 176 L296 140 M214 176 L296 246 M214 176 L230 318 M214 176 L140 300 M214 176 L122 206 M176 152 L190 118 L236 112 L268 150 L266 206 L222 236 L176 218Z" stroke="#f4f8fb" stroke-width="3.5" fill="none"/>',
  },
  wing: {
    ground: ['#d0d4d9', '#71767d'],
    thing: wing,
    fault:
      '<path d="M300 210 L372 232 L380 340 L330 330 L338 272Z" fill="#8a8f96"/><path d="M296 216 L318 240 L306 262 L340 282" stroke="#0d0e10" stroke-width="7" fill="none"/>',
  },
  plate: {
    ground: ['#e9ebee', '#4a4e55'],
    thing: plate,
    fault:
      '<path d="M262 126 L278 156 L266 178 L290 214 H360 V126Z" fill="#4a4e55"/><path d="M262 128 L278 156 L266 178 L288 210" stroke="#fff8d8" stroke-width="5" fill="none"/>',
  },
  curtain: {
    ground: ['#d8dde3', '#5c626b'],
    thing: curtain,
    fault:
      '<path d="M132 96 L250 132 L238 214 L196 176 L150 190Z" fill="#17191c"/><path d="M132 96 L168 128 L150 190 M250 132 L214 150 L238 214" stroke="#f3f5f7" stroke-width="6" fill="none"/>',
  },
};

/** A photo from the yard: "tyre-bad-17", "lights-good-3". The number only changes light and angle. */
export function yardPhoto(name: string): string | undefined {
  const [what, state] = name.split('-');
  const scene = scenes[what];
  if (!scene) return undefined;
  const random = createRandom(seedOf(name));
  const turn = ((random.next() - 0.5) * 10).toFixed(1);
  const light = (0.12 + random.next() * 0.3).toFixed(2);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400" width="600" height="600">
    <defs>
      <linearGradient id="ground" x2="0" y2="1"><stop stop-color="${scene.ground[0]}"/><stop offset="1" stop-color="${scene.ground[1]}"/></linearGradient>
      <radialGradient id="edge" r=".75"><stop offset=".55" stop-opacity="0"/><stop offset="1" stop-opacity=".55"/></radialGradient>
      <radialGradient id="sun" cx="${random.next().toFixed(2)}" cy=".1" r=".9"><stop stop-color="#fff" stop-opacity="${light}"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
      <filter id="grain"><feTurbulence type="fractalNoise" baseFrequency=".9" numOctaves="2"/><feColorMatrix values="0 0 0 0 .5  0 0 0 0 .5  0 0 0 0 .5  0 0 0 .34 0"/></filter>
    </defs>
    <rect width="400" height="400" fill="url(#ground)"/>
    <g transform="rotate(${turn} 200 200) translate(-20 -20) scale(1.1)">${scene.thing}${state === 'bad' ? scene.fault : ''}</g>
    <rect width="400" height="400" fill="url(#sun)"/><rect width="400" height="400" fill="url(#edge)"/><rect width="400" height="400" filter="url(#grain)"/>
  </svg>`;
}
