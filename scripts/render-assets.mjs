/**
 * Renders the app's pictures, icons and animations from the drawings under app/assets/svg: `npm run assets`.
 * Pictures keep their folder and name: svg/images/trailer.svg becomes images/trailer.png, @2x and @3x.
 */
import fs from 'node:fs';
import path from 'node:path';
import { animations } from './assets/animations/index.mjs';
import { frameAt } from './assets/animate.mjs';
import { gif, jpg, png } from './assets/encode.mjs';
import { iconFolders } from './assets/icons.mjs';
import { innerSvg, readSvg, render, sizeOf, withImages } from './assets/svg.mjs';

const assets = 'app/assets';
const drawings = `${assets}/svg`;
const iconSize = 48;
const framesPerSecond = 20;

/** Pictures that aren't written as PNG in three sizes. */
const exceptions = {
  'app/adaptive-icon': { scale: 1 },
  'app/favicon': { scale: 1 },
  'app/icon': { scale: 1 },
  'app/notification-icon': { scale: 1 },
  'app/splash': { scale: 3 },
  'images/accident/vehicle': { scale: 3, as: 'jpg' },
  'images/chatbot/voiceAnimation': { scale: 2, as: 'gif', seconds: 2, ground: '#06101B' },
  'images/companyLogo': { scale: 3, as: 'jpg' },
  'images/dashboard/dashboardBg': { scale: 2 },
  'images/errorAnimation': { scale: 2, as: 'gif', seconds: 2, ground: '#250F1B' },
  'images/getStartedImage': { scale: 2, as: 'gif', seconds: 4 },
  'images/sidebar_art': { scale: 3 },
};

function write(file, content) {
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, content);
}

function writeInThreeSizes(name, drawAt) {
  for (const scale of [1, 2, 3])
    write(`${assets}/${name}${scale > 1 ? `@${scale}x` : ''}.png`, png(drawAt(scale)));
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
  // The drawings leave a unit free on each side, which a small icon can't spare.
  return svg.replace('viewBox="0 0 24 24"', 'viewBox="1 1 22 22"').replaceAll('currentColor', colour);
}

function renderIcons() {
  for (const { folder, colour, icons } of iconFolders) {
    for (const [name, drawing] of Object.entries(icons)) {
      const svg = iconSvg(drawing, colour);
      writeInThreeSizes(`${folder}/${name}`, scale => render(svg, iconSize * scale));
    }
  }
}

function renderPicture(name) {
  const file = `${drawings}/${name}.svg`;
  const svg = withImages(readSvg(file), path.dirname(file));
  const { width } = sizeOf(svg);
  const { scale, as = 'png', seconds, ground } = exceptions[name] ?? {};

  if (as === 'gif') {
    const frames = Array.from({ length: seconds * framesPerSecond }, (_, i) =>
      render(frameAt(svg, i / framesPerSecond), width * scale, ground),
    );
    write(`${assets}/${name}.gif`, gif(frames, 1000 / framesPerSecond, ground));
  } else if (as === 'jpg') {
    write(`${assets}/${name}.jpg`, jpg(render(svg, width * scale)));
  } else if (scale) {
    write(`${assets}/${name}.png`, png(render(svg, width * scale)));
  } else {
    writeInThreeSizes(name, each => render(svg, width * each));
  }
}

const pictures = ['app', 'images'].flatMap(folder =>
  fs
    .readdirSync(`${drawings}/${folder}`, { recursive: true })
    .filter(file => file.endsWith('.svg'))
    .map(file => `${folder}/${file.slice(0, -'.svg'.length)}`)
    .sort(),
);

const only = process.argv[2];
if (!only) renderIcons();
pictures.filter(name => !only || name.includes(only)).forEach(renderPicture);
for (const [name, animation] of Object.entries(animations)) {
  write(`${assets}/animations/${name}.json`, JSON.stringify(animation));
}
