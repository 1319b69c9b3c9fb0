import { createRandom, seedOf } from '../core/random';

const tall = 'bdfhklt';
const hanging = 'gjpqyz';

/** The signature for a name: a single line, high and low where its letters are. */
export function signature(name: string): string {
  const random = createRandom(seedOf(name));
  const around = (value: number, spread: number) => value + (random.next() - 0.5) * spread;
  const points: [number, number][] = [];
  let x = 24;
  for (const [i, letter] of [...name.replace(/\s+/g, ' ')].entries()) {
    const isCapital = letter !== letter.toLowerCase();
    const small = letter.toLowerCase();
    if (letter === ' ') {
      x += 14;
      continue;
    }
    const top = isCapital ? 26 : tall.includes(small) ? 36 : around(66, 12);
    const bottom = hanging.includes(small) ? 122 : around(84, 6);
    const width = (isCapital ? 30 : 15) * (i > 4 ? 0.8 : 1);
    points.push(
      [x, around(82, 6)],
      [x + width * 0.7, top],
      [x + width * 0.25, around((top + bottom) / 2, 8)],
    );
    points.push([x + width * 0.35, bottom], [x + width, around(76, 8)]);
    x += width;
  }
  points.push([x + 30, 70], [x + 6, 104], [40, around(108, 6)]);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${x + 50} 140" width="${(x + 50) * 2}" height="280">
    <rect width="100%" height="100%" fill="#fff"/>
    <path d="${smooth(points)}" fill="none" stroke="#1d2b53" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`;
}

/** A curve through all points. */
function smooth(points: [number, number][]): string {
  const at = (i: number) => points[Math.min(Math.max(i, 0), points.length - 1)];
  const curves = points.slice(1).map((end, i) => {
    const [before, start, after] = [at(i - 1), at(i), at(i + 2)];
    const first = [start[0] + (end[0] - before[0]) / 5, start[1] + (end[1] - before[1]) / 5];
    const second = [end[0] - (after[0] - start[0]) / 5, end[1] - (after[1] - start[1]) / 5];
    return `C${[...first, ...second, ...end].map(value => value.toFixed(1)).join(' ')}`;
  });
  return `M${points[0].join(' ')}${curves.join('')}`;
}
