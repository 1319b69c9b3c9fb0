// `npm run bench`, or `npm run bench start` for one: measurements that guard the speed of the app. Each
// `bench/*.bench.ts` exports as its default an async function that gives a list of { name, ratio, goal }; a ratio above
// its goal is a miss.
import { readdirSync } from 'node:fs';
import { cpus } from 'node:os';
import { join } from 'node:path';

import { installChromium } from './chromium.mjs';
import { buildWebApp, installPackages, quietly, root, run, tool } from './project.mjs';

const folder = join(root, 'bench');
const ending = '.bench.ts';
const [option, ...others] = process.argv.slice(2);
const isMeasuring = option === '--measure';

async function measure(name) {
  const { default: exported } = await import(join(folder, name + ending));
  let missed = 0;
  for (const { name: what, ratio, goal } of await (exported.default ?? exported)()) {
    const isMet = ratio <= goal;
    if (!isMet) missed++;
    console.log(`${isMet ? '✓' : '✗'} ${what}: ${ratio.toFixed(2)} (goal: at most ${goal})`);
  }
  return missed ? 1 : 0;
}

/** They compare a few milliseconds, so nothing may run beside them. */
const alone = ['start', 'vehicleTags'];

/** On a large machine two run at a time: each compares its two sides in turns, so that both suffer alike. */
async function measureAll(names) {
  const left = names.filter(name => !alone.includes(name));
  let result = 0;
  async function start(name) {
    // tsx reads what is written in TypeScript.
    result = (await run(tool('tsx'), ['scripts/bench.mjs', '--measure', name])) || result;
  }
  for (const name of alone.filter(one => names.includes(one))) await start(name);

  async function takeTurns() {
    for (let name = left.shift(); name; name = left.shift()) await start(name);
  }
  await Promise.all(Array.from({ length: cpus().length < 8 ? 1 : 2 }, takeTurns));
  return result;
}

async function prepare(wanted) {
  const names = readdirSync(folder)
    .filter(file => file.endsWith(ending))
    .map(file => file.replace(ending, ''))
    .filter(name => !wanted.length || wanted.includes(name));
  if (!names.length) {
    console.error(`There is no measurement ${wanted.join(', ')}.`);
    return 1;
  }
  return (
    (await quietly('Installing packages, a few minutes ...', installPackages)) ||
    (await quietly('Building the app, about a minute ...', buildWebApp)) ||
    (installChromium() ? measureAll(names) : 1)
  );
}

process.exit(await (isMeasuring ? measure(others[0]) : prepare(process.argv.slice(2))));
