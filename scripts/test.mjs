// `npm test`: runs every check of the project, side by side where that is possible.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { installChromium } from './chromium.mjs';
import { buildWebApp, installPackages, root, run, tool } from './project.mjs';

const results = join(root, 'test-results');
const lintCache = join(root, 'node_modules/.cache/eslint/');
const failedSteps = [];

/** Runs a step and says how it went. Its output is shown only if it fails. */
async function step(name, work) {
  const started = Date.now();
  const output = [];
  const code = await work({ onText: text => output.push(text) });
  const seconds = Math.round((Date.now() - started) / 1000);
  if (code) {
    failedSteps.push(name);
    console.log(`\n${output.join('')}`);
  }
  console.log(`${code ? '✗' : '✓'} ${name} (${seconds} s)`);
  return code;
}

const command =
  (program, ...args) =>
  options =>
    run(tool(program), args, options);

/** The numbers of a test run; `none` if it has ended before it could write them. */
function count(file, read, none = [0, 0]) {
  try {
    return read(JSON.parse(readFileSync(join(results, file), 'utf8')));
  } catch {
    return none;
  }
}

/** The journeys that only passed at their second try. */
const unsteadyIn = ({ suites = [], specs = [] }) => [
  ...specs.filter(({ tests }) => tests.some(({ status }) => status === 'flaky')).map(({ title }) => title),
  ...suites.flatMap(unsteadyIn),
];

function finish(...counts) {
  const [passed, failed] = [0, 1].map(at => counts.reduce((sum, numbers) => sum + numbers[at], 0));
  if (failedSteps.length) console.log(`\nFailed: ${failedSteps.join(', ')}`);
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exit(failedSteps.length ? 1 : 0);
}

if (await step('Packages', installPackages)) finish();
rmSync(results, { recursive: true, force: true });
mkdirSync(results);

const [, , , , built] = await Promise.all([
  step('Types', command('tsc', '--noEmit')),
  step('Lint', command('eslint', '.', '--max-warnings', '0', '--cache', '--cache-location', lintCache)),
  step('Format', command('prettier', '--check', '--log-level', 'warn', '.')),
  step(
    'Rules and widgets',
    command('jest', '--json', '--outputFile', join(results, 'jest.json'), '--maxWorkers', '4'),
  ),
  step('Web build', buildWebApp),
]);
const units = count('jest.json', ({ numPassedTests, numFailedTests }) => [numPassedTests, numFailedTests]);

// The journeys run last and alone, since a busy machine would make them slow.
const hasBrowser = !(await step('Browser', async () => (installChromium() ? 0 : 1)));
if (built || !hasBrowser) finish(units);
await step('Journeys', command('playwright', 'test'));
for (const title of count('journeys.json', ({ suites }) => suites.flatMap(unsteadyIn), []))
  console.log(`! needed a second try: ${title}`);
finish(
  units,
  count('journeys.json', ({ stats }) => [stats.expected + stats.flaky, stats.unexpected]),
);
