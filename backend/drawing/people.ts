import { createRandom, seedOf } from '../core/random';

type Look = {
  skin: string;
  hair: string;
  style: keyof typeof hairStyles;
  clothes: string;
  beard?: boolean;
  wall: string;
};

const hairStyles = {
  short: 'M78 96 Q76 52 120 50 Q164 52 162 96 Q156 78 142 74 Q118 80 98 72 Q84 80 78 96Z',
  receding: 'M78 116 Q72 80 88 70 Q82 90 85 116Z M162 116 Q168 80 152 70 Q158 90 155 116Z',
  long: 'M70 166 Q64 48 120 46 Q176 48 170 166 Q156 172 150 150 L152 92 Q126 92 110 72 Q98 92 88 94 L90 150 Q84 172 70 166Z',
  bob: 'M72 132 Q64 48 120 46 Q176 48 168 132 Q158 138 153 126 L154 94 Q120 90 104 70 Q96 88 86 96 L87 126 Q82 138 72 132Z',
  tied: 'M78 98 Q74 50 120 48 Q166 50 162 98 Q152 72 120 72 Q88 72 78 98Z M104 42 Q120 22 136 42 Q130 54 120 54 Q110 54 104 42Z',
  scarf: 'M66 150 Q58 42 120 40 Q182 42 174 150 Q176 178 150 186 L90 186 Q64 178 66 150Z',
  turban: 'M72 88 Q60 34 120 30 Q180 34 168 88 Q146 62 120 60 Q94 62 72 88Z',
} as const;

const highVisibility = '#d6e33a';

const looks: Record<string, Look> = {
  tom: {
    skin: '#eebf9f',
    hair: '#5b3a24',
    style: 'short',
    clothes: highVisibility,
    beard: true,
    wall: '#cfdcea',
  },
  aisha: { skin: '#c98f66', hair: '#3b5d8f', style: 'scarf', clothes: highVisibility, wall: '#e9dccb' },
  jack: { skin: '#f2c7a8', hair: '#c9873f', style: 'short', clothes: '#44546a', wall: '#d9e6d4' },
  mick: {
    skin: '#eab692',
    hair: '#a9a39b',
    style: 'receding',
    clothes: highVisibility,
    beard: true,
    wall: '#dcd7e6',
  },
  piotr: { skin: '#f0c3a2', hair: '#d6b25e', style: 'short', clothes: '#2f6f57', wall: '#dbe4ee' },
  sarah: { skin: '#f3cbae', hair: '#8a4a2b', style: 'tied', clothes: highVisibility, wall: '#e6e0d2' },
  david: { skin: '#7a4d33', hair: '#1f1a17', style: 'short', clothes: '#27406e', wall: '#e4ead9' },
  ion: { skin: '#e3ad86', hair: '#2b2320', style: 'short', clothes: highVisibility, wall: '#e2d8d3' },
  ravi: {
    skin: '#b97d55',
    hair: '#20497c',
    style: 'turban',
    clothes: '#4b4f58',
    beard: true,
    wall: '#d7e5e6',
  },
  karen: { skin: '#f1c5a7', hair: '#d9b46a', style: 'bob', clothes: '#8b3d52', wall: '#dfe6d8' },
  claire: { skin: '#f4cdb2', hair: '#43291b', style: 'long', clothes: '#2c478b', wall: '#dde6ef' },
  paul: { skin: '#ecba97', hair: '#6f665e', style: 'short', clothes: '#3d4a5c', wall: '#e8e2d6' },
  liam: { skin: '#f0c6a8', hair: '#a8552b', style: 'short', clothes: highVisibility, wall: '#d4e0e8' },
  wayne: { skin: '#8d5b3e', hair: '#26201d', style: 'receding', clothes: highVisibility, wall: '#e7ddd0' },
  ben: { skin: '#6b432d', hair: '#191513', style: 'short', clothes: '#05683a', wall: '#dfe7df' },
  grace: { skin: '#f1cda6', hair: '#1f1b1d', style: 'bob', clothes: '#7a5ba3', wall: '#ece4e9' },
  helen: { skin: '#f2c9ad', hair: '#b9b2aa', style: 'bob', clothes: '#3f5f50', wall: '#e3e6ea' },
  priya: { skin: '#b57a50', hair: '#201917', style: 'long', clothes: '#c2593c', wall: '#e0e8e4' },
};

const skins = ['#f3cbae', '#eab692', '#d9a27c', '#b97d55', '#8d5b3e', '#6b432d'];
const hairs = ['#1f1a17', '#43291b', '#8a4a2b', '#c9873f', '#d9b46a', '#a9a39b'];
const garments = [highVisibility, '#2c478b', '#8b3d52', '#2f6f57', '#4b4f58', '#c2593c'];
const walls = ['#cfdcea', '#e9dccb', '#d9e6d4', '#dcd7e6', '#e6e0d2', '#d7e5e6'];

/** The look of a member without a portrait: "bob-12" is the twelfth with such hair. */
function lookOf(face: string): Look | undefined {
  const [style] = face.split('-');
  if (!(style in hairStyles)) return undefined;
  const { pick, chance } = createRandom(seedOf(face));
  const skin = pick(skins);
  const isDark = skins.indexOf(skin) > 2;
  return {
    style: style as Look['style'],
    skin,
    hair: pick(['scarf', 'turban'].includes(style) ? garments.slice(1) : isDark ? hairs.slice(0, 2) : hairs),
    clothes: pick(garments),
    wall: pick(walls),
    beard: style === 'turban' || (['short', 'receding'].includes(style) && chance(0.4)),
  };
}

/** The portrait of a person by the name of their face. */
export function portrait(face: string): string | undefined {
  const look = looks[face] ?? lookOf(face);
  if (!look) return undefined;
  const { skin, hair, style, clothes, beard, wall } = look;
  const isBehind = style === 'scarf' || style === 'long';
  const hairShape = `<path d="${hairStyles[style]}" fill="${hair}"/>`;
  const stripes =
    clothes === highVisibility
      ? '<path d="M86 190 L80 240 M154 190 L160 240" stroke="#eef1f4" stroke-width="13"/><path d="M30 226 H210" stroke="#eef1f4" stroke-width="10"/>'
      : '<path d="M98 184 L120 212 L142 184" fill="#fff"/>';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240" width="240" height="240">
    <defs>
      <linearGradient id="wall" x2="1" y2="1"><stop stop-color="${wall}"/><stop offset="1" stop-color="#b7c2cd"/></linearGradient>
      <radialGradient id="skin" cx=".4" cy=".35" r=".8"><stop stop-color="${skin}"/><stop offset="1" stop-color="${skin}" stop-opacity=".86"/></radialGradient>
    </defs>
    <rect width="240" height="240" fill="url(#wall)"/>
    ${isBehind ? hairShape : ''}
    <path d="M24 240 Q28 190 92 180 L148 180 Q212 190 216 240Z" fill="${clothes}"/>${stripes}
    <path d="M102 150 V184 Q120 202 138 184 V150Z" fill="${skin}"/><path d="M102 160 Q120 178 138 160 V168 Q120 186 102 168Z" opacity=".18"/>
    <ellipse cx="120" cy="112" rx="40" ry="50" fill="#fff"/><ellipse cx="120" cy="112" rx="40" ry="50" fill="url(#skin)"/>
    ${style === 'scarf' ? '' : `<circle cx="79" cy="116" r="8" fill="${skin}"/><circle cx="161" cy="116" r="8" fill="${skin}"/>`}
    ${beard ? `<path d="M81 118 Q84 164 120 166 Q156 164 159 118 Q150 138 138 136 Q120 128 102 136 Q90 138 81 118Z" fill="${style === 'turban' ? '#2a211d' : hair}"/>` : ''}
    <g fill="#2a2321"><circle cx="104" cy="110" r="4"/><circle cx="136" cy="110" r="4"/></g>
    <path d="M96 98 Q104 93 112 98 M128 98 Q136 93 144 98" stroke="#2a2321" stroke-opacity=".7" stroke-width="3.4" stroke-linecap="round" fill="none"/>
    <path d="M119 114 Q114 126 121 127" stroke="#000" stroke-opacity=".25" stroke-width="3" fill="none"/>
    <path d="M106 139 Q120 151 134 139" stroke="${beard ? '#f6e9e0' : '#a4483f'}" stroke-width="4.5" stroke-linecap="round" fill="none"/>
    ${isBehind && style === 'long' ? `<path d="M80 104 Q80 62 120 60 Q160 62 160 104 Q150 84 116 76 Q98 92 80 104Z" fill="${hair}"/>` : ''}
    ${isBehind && style === 'scarf' ? `<path d="M78 112 Q76 60 120 58 Q164 60 162 112 Q154 76 120 74 Q86 76 78 112Z" fill="${hair}"/><path d="M84 142 Q120 190 156 142 L164 190 Q120 214 76 190Z" fill="${hair}"/>` : ''}
    ${isBehind ? '' : hairShape}
  </svg>`;
}
