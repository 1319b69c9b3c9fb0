import fs from 'node:fs';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';

const fonts = 'node_modules/@expo-google-fonts';
const font = {
  loadSystemFonts: false,
  defaultFontFamily: 'Poppins',
  fontFiles: [
    `${fonts}/poppins/500Medium/Poppins_500Medium.ttf`,
    `${fonts}/poppins/700Bold/Poppins_700Bold.ttf`,
  ],
};

export const readSvg = file => fs.readFileSync(file, 'utf8');

/** The content of a drawing, without its root element. */
export const innerSvg = svg => svg.replace(/<svg[^>]*>|<\/svg>/g, '').trim();

/** The width that a drawing states, in points. */
export const widthOf = svg => Number(svg.match(/<svg[^>]* width="([\d.]+)"/)[1]);

/**
 * Inserts the drawings that another one shows through <image href="other.svg" … />: the renderer only follows one level.
 */
export function withImages(svg, folder) {
  return svg.replace(/<image([^>]*) href="([^"]+\.svg)"([^>]*)\/>/g, (_, before, href, after) => {
    const file = path.join(folder, href);
    const drawing = readSvg(file);
    const look = drawing.match(/<svg([^>]*)>/)[1].replace(/ (xmlns|width|height)="[^"]*"/g, '');
    return `<svg${before}${after}${look} overflow="visible">${withImages(innerSvg(drawing), path.dirname(file))}</svg>`;
  });
}

/** The drawing with every shape as a path of absolute M, L, Q, C and Z, in groups. */
export const simplified = svg => new Resvg(svg, { font }).toString();

/** Renders a drawing to RGBA, with alpha that isn't premultiplied. */
export function render(svg, pixelWidth, background) {
  const image = new Resvg(svg, { font, background, fitTo: { mode: 'width', value: pixelWidth } }).render();
  const pixels = new Uint8Array(image.pixels);
  for (let i = 0; i < pixels.length; i += 4) {
    const alpha = pixels[i + 3];
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) pixels[c] = Math.min(255, Math.round((pixels[c] * 255) / alpha));
  }
  return { width: image.width, height: image.height, pixels };
}
