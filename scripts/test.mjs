// `npm test`: every check of the project. What doesn't depend on something else runs side by side.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { installChromium } from './chromium.mjs';
import { buildWebApp, installPackages, root, run, tool } from './project.mjs';

const results = join(root, 'test-results');
const lintCache = join(root, 'node_modules/.cache/eslint/');
const failedSteps = [];

/** Runs one step quietly and tells how it went; what it printed is shown when it failed. */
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

/** The numbers of a test run; none when it ended before it wrote them. */
function count(file, read, none = [0, 0]) {
  try {
    return read(JSON.parse(readFileSync(join(results, file), 'utf8')));
  } catch {
    return none;
  }
}

/** The journeys that passed at their second try only. */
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

// Journeys come last, with the machine to themselves: a busy one would make them slow, not wrong.
const hasBrowser = !(await step('Browser', async () => (installChromium() ? 0 : 1)));
if (built || !hasBrowser) finish(units);
await step('Journeys', command('playwright', 'test'));
for (const title of count('journeys.json', ({ suites }) => suites.flatMap(unsteadyIn), []))
  console.log(`! needed a second try: ${title}`);
finish(
  units,
  count('journeys.json', ({ stats }) => [stats.expected + stats.flaky, stats.unexpected]),
);
