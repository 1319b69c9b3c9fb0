const frame = (
  drawing: string,
) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 420 260" width="840" height="520">
  <rect width="420" height="260" fill="#f3f6fb"/>${drawing}</svg>`;

const label = (x: number, y: number, text: string, colour = '#2c478b') =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-size="15" font-weight="600" fill="${colour}">${text}</text>`;

const tread = (x: number, depth: number, colour: string) =>
  `<path d="M${x} 200 V110 H${x + 28} V${110 + depth} H${x + 42} V110 H${x + 70} V${110 + depth} H${x + 84} V110 H${x + 112} V${110 + depth} H${x + 126} V110 H${x + 154} V200Z" fill="#2b2e33"/>
   <path d="M${x + 35} 104 V${108 + depth}" stroke="${colour}" stroke-width="5"/><path d="M${x + 27} 98 H${x + 43}" stroke="${colour}" stroke-width="5"/>`;

/** By file name: the drawings that explain a question of a check. */
const drawings: Record<string, string> = {
  'tread-depth': frame(
    `${tread(30, 46, '#05683a')}${tread(236, 8, '#c8322b')}${label(107, 60, 'Good tread', '#05683a')}${label(313, 60, 'Below 1 mm: do not drive', '#c8322b')}${label(210, 236, 'Measure in the main grooves')}`,
  ),
  'height-marker': frame(
    `<rect x="60" y="86" width="220" height="104" fill="#2c478b"/><path d="M290 190 V112 H336 L356 146 V190Z" fill="#f2a33a"/><rect x="300" y="120" width="34" height="26" fill="#dcebf7"/>
     ${[92, 124, 238, 326].map(x => `<circle cx="${x}" cy="196" r="17" fill="#2b2e33"/>`).join('')}<path d="M30 213 H390" stroke="#9aa3ae" stroke-width="5"/>
     <path d="M42 86 V212 M34 94 L42 84 L50 94 M34 204 L42 214 L50 204" stroke="#c8322b" stroke-width="4" fill="none"/><path d="M36 84 H282" stroke="#c8322b" stroke-width="3" stroke-dasharray="8 6"/>
     ${label(176, 58, 'Highest point of vehicle and load')}${label(210, 244, 'Set the marker in the cab to this height')}`,
  ),
};

export const instructionPicture = (name: string): string | undefined => drawings[name];
