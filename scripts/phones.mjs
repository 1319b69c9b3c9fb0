// `npm run phones`, or `npm run phones check` for one file of journeys: builds the bundles of both phones and runs them, see
// `phones/phone.ts`.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { buildPhoneApps, installPackages, quietly, root, run, tool } from './project.mjs';

const names = process.argv.slice(2);
const journeys = readdirSync(join(root, 'phones/journeys'))
  .filter(file => !names.length || names.includes(file.replace('.ts', '')))
  .map(file => `phones/journeys/${file}`);

if (!journeys.length) {
  console.error(`There is no journey ${names.join(', ')}.`);
  process.exit(1);
}
process.exit(
  (await quietly('Installing packages, a few minutes ...', installPackages)) ||
    (await quietly('Making the bundles of both phones, about a minute ...', buildPhoneApps)) ||
    (await run(tool('tsx'), ['--test', '--test-reporter', './phones/reporter.mjs', ...journeys])),
);
