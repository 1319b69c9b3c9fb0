/** Widths of Helvetica's characters from the blank to "~", in thousandths of the font size. */
const widths =
  '278 278 355 556 556 889 667 191 333 333 389 584 278 333 278 278 556 556 556 556 556 556 556 556 556 556 278 278 584 584 584 556 1015 667 667 722 722 667 611 778 722 278 500 667 556 833 722 778 667 778 722 667 611 722 667 944 667 667 611 278 278 278 469 556 333 556 556 500 556 556 278 556 556 222 222 500 222 833 556 556 556 556 333 500 278 556 500 722 500 500 500 334 260 334 584'
    .split(' ')
    .map(Number);

const page = { width: 595, height: 842, margin: 56 };

const textWidth = (text: string, size: number) =>
  [...text].reduce((sum, letter) => sum + (widths[letter.charCodeAt(0) - 32] ?? 556), 0) * (size / 1000);

type Style = { size?: number; bold?: boolean; colour?: string; align?: 'left' | 'right' };

const rgb = (hex: string) =>
  [1, 3, 5].map(at => (parseInt(hex.slice(at, at + 2), 16) / 255).toFixed(3)).join(' ');

/** Encodes a text for the built-in fonts, which only know Latin 1. Typographic characters are replaced by simple ones. */
const pdfText = (text: string) =>
  text
    .replace(/[‘’]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/[–—]/g, '-')
    .replace(/[\\()]/g, '\\$&');

/** A document that is written from top to bottom, and begins a new page when one is full. */
export function createPdf() {
  const pages: string[][] = [[]];
  let y = page.margin;
  const draw = (command: string) => pages[pages.length - 1].push(command);

  function text(
    value: string,
    x: number,
    top: number,
    { size = 10, bold, colour = '#222b3a', align }: Style = {},
  ) {
    const left = align === 'right' ? x - textWidth(value, size) * (bold ? 1.06 : 1) : x;
    draw(
      `BT /${bold ? 'F2' : 'F1'} ${size} Tf ${rgb(colour)} rg ${left.toFixed(1)} ${(page.height - top - size).toFixed(1)} Td (${pdfText(value)}) Tj ET`,
    );
  }

  function box(x: number, top: number, width: number, height: number, colour: string) {
    draw(`${rgb(colour)} rg ${x} ${page.height - top - height} ${width} ${height} re f`);
  }

  function need(height: number) {
    if (y + height < page.height - page.margin) return;
    pages.push([]);
    y = page.margin;
  }

  return {
    page,
    text,
    box,
    /** Leaves a space, or goes on below something that was drawn. */
    moveTo: (top: number) => void (y = top),
    at: () => y,

    paragraph(value: string, style: Style = {}) {
      const size = style.size ?? 10;
      const room = page.width - 2 * page.margin;
      let line = '';
      const write = () => {
        need(size * 1.5);
        text(line, page.margin, y, style);
        y += size * 1.5;
      };
      for (const word of value.split(' ')) {
        const longer = line ? `${line} ${word}` : word;
        if (textWidth(longer, size) * (style.bold ? 1.06 : 1) <= room) {
          line = longer;
          continue;
        }
        write();
        line = word;
      }
      write();
      y += size * 0.6;
    },

    /** Begins a new page. */
    turnPage: () => need(page.height),

    toBuffer: () => file(pages.map(commands => commands.join('\n'))),
  };
}

/** Makes a file of the objects, with the table of their positions. */
function file(contents: string[]): Buffer {
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${contents.length} /Kids [${contents.map((_, i) => `${5 + i * 2} 0 R`).join(' ')}] >>`,
    ...['Helvetica', 'Helvetica-Bold'].map(
      font => `<< /Type /Font /Subtype /Type1 /BaseFont /${font} /Encoding /WinAnsiEncoding >>`,
    ),
    ...contents.flatMap((content, i) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${page.width} ${page.height}] /Contents ${6 + i * 2} 0 R /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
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
