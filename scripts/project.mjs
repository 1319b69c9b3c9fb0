import { spawn } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const inRoot = path => join(root, path);
const readJson = path => JSON.parse(readFileSync(inRoot(path), 'utf8'));

// If this program is ended, the ones that it has started end, too.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit(1));

/** Runs a command in the project's folder, and gives its exit code. The output goes to the terminal, or to `onText`. */
export function run(command, args, { onText, env, ...options } = {}) {
  const child = spawn(command, args, {
    cwd: root,
    stdio: ['ignore', ...(onText ? ['pipe', 'pipe'] : ['inherit', 'inherit'])],
    shell: process.platform === 'win32',
    env: { ...process.env, ...env },
    ...options,
  });
  const end = () => child.kill();
  process.on('exit', end);
  child.on('close', () => process.off('exit', end));
  child.stdout?.on('data', onText);
  child.stderr?.on('data', onText);
  return new Promise(resolve => {
    child.on('error', error => {
      console.error(error.message);
      resolve(1);
    });
    child.on('close', code => resolve(code ?? 1));
  });
}

/** Runs a step that may have nothing to do. Prints `text` once it begins, and its output only if it fails. */
export async function quietly(text, step) {
  const output = [];
  const code = await step({ onStart: () => console.log(text), onText: printed => output.push(printed) });
  if (code) console.error(output.join(''));
  return code;
}

/** The path of a program from `node_modules`. */
export const tool = name => inRoot(`node_modules/.bin/${name}`);

/** Whether `node_modules` has every package in the version of the lock file. */
function isInstalled() {
  if (!existsSync(inRoot('node_modules/.package-lock.json'))) return false;
  const installed = readJson('node_modules/.package-lock.json').packages;
  return Object.entries(readJson('package-lock.json').packages).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}

export async function installPackages({ onStart, ...options } = {}) {
  if (isInstalled()) return 0;
  onStart?.();
  return run('npm', ['ci', '--no-audit', '--no-fund'], options);
}

const sources = [
  'app',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  '.env',
  '.env.local',
];

function newest(path) {
  if (!existsSync(path)) return 0;
  const entry = statSync(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map(name => newest(join(path, name))));
}

/** The settings that this run would write into a build, besides those in files. */
const settings = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

/** Builds into a folder, unless the last build there has the same settings and is newer than all sources. */
async function build(folder, madeOf, work, { onStart, env, ...options } = {}) {
  // Written last: without it, the build has failed.
  const stamp = inRoot(`${folder}/.settings.json`);
  const started = new Date();
  const isNew = newest(stamp) > Math.max(...madeOf.map(path => newest(inRoot(path))));
  if (isNew && readFileSync(stamp, 'utf8') === settings) return 0;
  onStart?.();
  const code = await run(...work, { ...options, env: { CI: '1', ...env } });
  if (code) return code;
  writeFileSync(stamp, settings);
  // Dated back to the start: a source that was changed during the build is newer.
  utimesSync(stamp, started, started);
  return 0;
}

/** Builds the web app into `dist/`. */
export const buildWebApp = options =>
  build('dist', sources, ['npm', ['run', '--silent', 'build:web']], options);

const phoneBundles = ['--platform', 'android', '--platform', 'ios', '--output-dir', 'dist-phones'];

/** Builds the bundles of both phones into `dist-phones/`: as JavaScript, not as bytecode, so that Node can run them. */
export const buildPhoneApps = options =>
  build(
    'dist-phones',
    [...sources, 'phones/bundle'],
    [tool('expo'), ['export', ...phoneBundles, '--no-bytecode', '--no-minify']],
    { ...options, env: { EXPO_OVERRIDE_METRO_CONFIG: 'phones/bundle/metro.config.js' } },
  );
