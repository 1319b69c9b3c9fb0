// `npm run bench`, or `npm run bench start` for one: measurements that guard the speed of the app. Each
// `bench/*.bench.ts` exports as its default an async function that gives a list of { name, ratio, goal }; a ratio above
// its goal is a miss.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { installChromium } from './chromium.mjs';
import { buildWebApp, installPackages, quietly, root, run, tool } from './project.mjs';

const folder = join(root, 'bench');
const isMeasuring = process.argv.includes('--measure');
const names = process.argv.slice(2).filter(argument => argument !== '--measure');
const files = readdirSync(folder)
  .filter(file => file.endsWith('.bench.ts'))
  .filter(file => !names.length || names.includes(file.replace('.bench.ts', '')));

async function measure() {
  let missed = 0;
  for (const file of files) {
    const { default: exported } = await import(join(folder, file));
    for (const { name, ratio, goal } of await (exported.default ?? exported)()) {
      const isMet = ratio <= goal;
      if (!isMet) missed++;
      console.log(`${isMet ? '✓' : '✗'} ${name}: ${ratio.toFixed(2)} (goal: at most ${goal})`);
    }
  }
  return missed ? 1 : 0;
}

async function prepare() {
  if (!files.length) {
    console.error(`There is no measurement ${names.join(', ')}.`);
    return 1;
  }
  // tsx runs files in TypeScript.
  return (
    (await quietly('Installing packages, a few minutes ...', installPackages)) ||
    (await quietly('Building the app, about a minute ...', buildWebApp)) ||
    (installChromium() ? 0 : 1) ||
    run(tool('tsx'), ['scripts/bench.mjs', '--measure', ...names])
  );
}

process.exit(await (isMeasuring ? measure() : prepare()));
