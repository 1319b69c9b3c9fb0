// `npm start`: builds and serves the app. `--live` reloads it, and restarts the back ends, whenever their code changes.
import { createServer } from 'node:net';

import { buildWebApp, installPackages, quietly, run, tool } from './project.mjs';

const isLive = process.argv.includes('--live');

function stopOn(code) {
  if (code) process.exit(code);
}

const freePort = () =>
  new Promise(resolve => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address();
      server.close(() => resolve(port));
    });
  });

async function startBundler() {
  const port = await freePort();
  const bundler = run(tool('expo'), ['start', '--port', String(port)], {
    // Otherwise Expo rewrites `tsconfig.json`.
    env: { EXPO_NO_TYPESCRIPT_SETUP: '1' },
  });
  void bundler.then(code => process.exit(code));
  const address = `http://127.0.0.1:${port}`;
  console.log(`Journeys run on this code with: BUNDLER=${address} npm run e2e`);
  return ['--live', address];
}

const oldestNode = '20.19.4';
if (process.versions.node.localeCompare(oldestNode, 'en', { numeric: true }) < 0) {
  console.error(`Drovik needs Node.js ${oldestNode} or later; this is ${process.version}.`);
  process.exit(1);
}
stopOn(await quietly('Installing packages, a few minutes ...', installPackages));
if (!isLive) stopOn(await quietly('Building the app, about a minute ...', buildWebApp));
const served = isLive ? await startBundler() : ['--dist', 'dist'];
process.exit(await run(tool('tsx'), [...(isLive ? ['watch'] : []), 'backend/index.ts', ...served]));
