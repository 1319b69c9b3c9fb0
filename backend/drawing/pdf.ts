import { deflateSync } from 'node:zlib';

import { toPixels } from './render';

/** Widths of Helvetica's characters from the blank to "~", in thousandths of the font size. */
const widths =
  '278 278 355 556 556 889 667 191 333 333 389 584 278 333 278 278 556 556 556 556 556 556 556 556 556 556 278 278 584 584 584 556 1015 667 667 722 722 667 611 778 722 278 500 667 556 833 722 778 667 778 722 667 611 722 667 944 667 667 611 278 278 278 469 556 333 556 556 500 556 556 278 556 556 222 222 500 222 833 556 556 556 556 333 500 278 556 500 722 500 500 500 334 260 334 584'
    .split(' ')
    .map(Number);

/** As wide as a phone, so that 15 points are read there as 15. Printers enlarge it to A4. */
const page = { width: 390, height: 552, margin: 26 };
const room = page.width - 2 * page.margin;

type Cell = {
  text: string;
  /** Where it begins, from the margin on, and how much room it has: all that is left unless told. */
  left?: number;
  width?: number;
  size?: number;
  bold?: boolean;
  colour?: string;
};

const rgb = (hex: string) =>
  [1, 3, 5].map(at => (parseInt(hex.slice(at, at + 2), 16) / 255).toFixed(3)).join(' ');

/** The letters from 128 to 159 of the built-in fonts. The others are those of Latin 1. */
const typographic = '€ ‚ƒ„…†‡ˆ‰Š‹Œ Ž  ‘’“”•–—˜™š›œ žŸ';

/** Writes a text with a byte for each letter. Those that the fonts lack go without their accents. */
const encoded = (text: string) =>
  text.normalize('NFC').replace(/[^\n -~\xa0-\xff]/gu, letter => {
    const at = typographic.indexOf(letter);
    if (at >= 0) return String.fromCharCode(128 + at);
    const [plain] = letter.replace('ł', 'l').replace('Ł', 'L').normalize('NFKD');
    return plain <= '~' ? plain : '?';
  });

function linesOf({ text, left = 0, width = room - left, size = 15 }: Cell): string[] {
  const lines: string[] = [];
  for (let rest of encoded(text).split('\n')) {
    while (true) {
      let end = 0;
      let used = 0;
      while (end < rest.length && used <= width)
        used += ((widths[rest.charCodeAt(end++) - 32] ?? 556) * size) / 1000;
      if (used <= width) break;
      // A word that is wider than a line is broken.
      const blank = rest.lastIndexOf(' ', end - 1);
      lines.push(rest.slice(0, blank > 0 ? blank : end - 1));
      rest = rest.slice(blank > 0 ? blank + 1 : end - 1);
    }
    lines.push(rest);
  }
  return lines;
}

/** A document that is written from top to bottom, and begins a new page when one is full. */
export function createPdf() {
  const pages: string[][] = [[]];
  let y = page.margin;
  const draw = (command: string) => pages[pages.length - 1].push(command);
  const box = (x: number, top: number, width: number, height: number, colour: string) =>
    `${rgb(colour)} rg ${x} ${page.height - top - height} ${width} ${height} re f`;

  /** Begins a new page unless there is so much room left. */
  function need(height: number) {
    if (y + height <= page.height - page.margin) return;
    pages.push([]);
    y = page.margin;
  }

  return {
    need,
    turnPage: () => need(page.height),
    skip: (height: number) => void (y += height),

    /** Writes texts side by side. */
    write(...cells: Cell[]) {
      const columns = cells.map(linesOf);
      const height = Math.max(...cells.map(({ size = 15 }) => size)) * 1.4;
      const count = Math.max(...columns.map(lines => lines.length));
      // No line stands alone at the foot of a page.
      need(Math.min(count, 3) * height);
      for (let i = 0; i < count; i++, y += height) {
        need(height);
        cells.forEach(({ left = 0, size = 15, bold, colour = '#222b3a' }, column) =>
          draw(
            // Browsers may lack the bold font, so the letters get an edge.
            `BT /F1 ${size} Tf ${rgb(colour)} rg ${rgb(colour)} RG ${bold ? 2 : 0} Tr ${size / 30} w ${page.margin + left} ${(page.height - y - size).toFixed(1)} Td (${(columns[column][i] ?? '').replace(/[\\()]/g, '\\$&')}) Tj ET`,
          ),
        );
      }
    },

    line: (colour: string) => draw(box(page.margin, y, room, 0.8, colour)),

    /** Lays a colour behind all that the page has so far. */
    ground(colour: string) {
      y += 14;
      pages[pages.length - 1].unshift(box(0, 0, page.width, y, colour));
    },

    /** Draws an SVG in this height. */
    picture(svg: string, height: number) {
      const { width: across, height: down, pixels } = toPixels(svg);
      const colours = deflateSync(pixels.filter((_, i) => i % 4 < 3)).toString('hex');
      need(height);
      y += height;
      draw(
        `q ${(height * across) / down} 0 0 ${height} ${page.margin} ${page.height - y} cm BI /W ${across} /H ${down} /CS /RGB /BPC 8 /F [/AHx /Fl] ID ${colours}> EI Q`,
      );
    },

    toBuffer: () => file(pages.map(commands => commands.join('\n'))),
  };
}

/** Makes a file of the objects, with the table of their positions. */
function file(contents: string[]): Buffer {
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${contents.length} /Kids [${contents.map((_, i) => `${4 + i * 2} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...contents.flatMap((content, i) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${page.width} ${page.height}] /Contents ${5 + i * 2} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
      `<< /Length ${Buffer.byteLength(content, 'latin1')} >>\nstream\n${content}\nendstream`,
    ]),
  ];
  let body = '%PDF-1.4\n';
  const starts = objects.map((object, i) => {
    const start = body.length;
    body += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return start;
  });
  const table = starts.map(start => `${String(start).padStart(10, '0')} 00000 n \n`).join('');
  const end = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF\n`;
  return Buffer.from(body + end, 'latin1');
}
