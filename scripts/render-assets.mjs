/**
 * Renders the app's pictures, icons and animations from the drawings under app/assets/svg: `npm run assets`.
 * Pictures keep their folder and name: svg/images/trailer.svg becomes images/trailer.png. Those of the drivers'
 * network go to its own folder.
 *
 * Each is written once, with three pixels to a point: the web build ignores @2x and @3x files, and screens state the
 * size of every picture that they show.
 */
import fs from 'node:fs';
import path from 'node:path';
import { animations } from './assets/animations/index.mjs';
import { frameAt } from './assets/animate.mjs';
import { gif, jpg, png } from './assets/encode.mjs';
import { iconFolders } from './assets/icons.mjs';
import { innerSvg, readSvg, render, widthOf, withImages } from './assets/svg.mjs';

const assets = 'app/assets';
const drawings = `${assets}/svg`;
/** Folders of pictures under the drawings, and where each is written. */
const pictureFolders = {
  app: `${assets}/app`,
  images: `${assets}/images`,
  social: 'app/screens/social/assets',
};
const iconSize = 48;
const pixelsPerPoint = 3;
const framesPerSecond = 20;

/** Pictures in another format, or with another number of pixels to a point. */
const exceptions = {
  'app/adaptive-icon': { scale: 1 },
  'app/favicon': { scale: 1 },
  'app/icon': { scale: 1 },
  'app/notification-icon': { scale: 1 },
  'images/accident/vehicle': { as: 'jpg' },
  'images/chatbot/voiceAnimation': { as: 'gif', scale: 2, seconds: 2, ground: '#06101B' },
  'images/companyLogo': { as: 'jpg' },
  'images/dashboard/dashboardBg': { scale: 2 },
  'images/errorAnimation': { as: 'gif', scale: 2, seconds: 2, ground: '#250F1B' },
  'images/getStartedImage': { as: 'gif', scale: 2, seconds: 4 },
};

function write(file, content) {
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, content);
}

function iconSvg(drawing, colour) {
  const [base, mark] = drawing.split(' + ');
  const file = [`${drawings}/glyphs/${base}.svg`, `${drawings}/tabler/${base}.svg`].find(fs.existsSync);
  if (!file) throw new Error(`There is no drawing "${base}".`);
  const corner = base.endsWith('-low') ? '14.5 1' : '14.5 15';
  const svg = mark
    ? readSvg(file).replace(
        '</svg>',
        `<g transform="translate(${corner})">${innerSvg(readSvg(`${drawings}/marks/${mark}.svg`))}</g></svg>`,
      )
    : readSvg(file);
  // The drawings have a margin of one unit, which a small icon can't spare.
  return svg.replace('viewBox="0 0 24 24"', 'viewBox="1 1 22 22"').replaceAll('currentColor', colour);
}

function renderIcons() {
  for (const { folder, colour, icons } of iconFolders) {
    for (const [name, drawing] of Object.entries(icons)) {
      write(
        `${assets}/${folder}/${name}.png`,
        png(render(iconSvg(drawing, colour), iconSize * pixelsPerPoint)),
      );
    }
  }
}

function renderPicture([folder, picture]) {
  const name = `${folder}/${picture}`;
  const file = `${drawings}/${name}.svg`;
  const svg = withImages(readSvg(file), path.dirname(file));
  const { as = 'png', scale = pixelsPerPoint, seconds, ground } = exceptions[name] ?? {};
  const width = widthOf(svg) * scale;
  const encoded = {
    png: () => png(render(svg, width)),
    jpg: () => jpg(render(svg, width)),
    gif: () => {
      const moments = Array.from({ length: seconds * framesPerSecond }, (_, i) => i / framesPerSecond);
      const frames = moments.map(moment => render(frameAt(svg, moment), width, ground));
      return gif(frames, 1000 / framesPerSecond, ground);
    },
  };
  write(`${pictureFolders[folder]}/${picture}.${as}`, encoded[as]());
}

const pictures = Object.keys(pictureFolders).flatMap(folder =>
  fs
    .readdirSync(`${drawings}/${folder}`, { recursive: true })
    .filter(file => file.endsWith('.svg'))
    .map(file => [folder, file.slice(0, -'.svg'.length)])
    .sort(),
);

renderIcons();
pictures.forEach(renderPicture);
for (const [name, animation] of Object.entries(animations)) {
  write(`${assets}/animations/${name}.json`, JSON.stringify(animation));
}
