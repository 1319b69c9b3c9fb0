import { Resvg } from '@resvg/resvg-js';

const fontFiles = [
  require.resolve('@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'),
  require.resolve('@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'),
];

export const toPixels = (svg: string) =>
  new Resvg(svg, { font: { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Poppins' } }).render();

/** Turns an SVG into a PNG, since phones can't show SVG addresses. */
export const toPng = (svg: string): Buffer => toPixels(svg).asPng();

export const escaped = (text: string) => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);
