import { parseArgs } from 'node:util';

import { createStandIn } from './createServer';
import { demoAccounts, demoPassword } from './domains/accounts';
import { demoMember } from './domains/socialSeed';

const { values } = parseArgs({
  options: {
    /** 4000, or the next free one. */
    port: { type: 'string' },
    /** The default keeps the stand-in to this machine; "0.0.0.0" also lets phones of the network in. */
    host: { type: 'string', default: '127.0.0.1' },
    /** Folder of the built web app. */
    dist: { type: 'string' },
    /** Address of a running bundler, which gets every request that no route answers. */
    live: { type: 'string' },
  },
});

async function start() {
  const { host, port, ...options } = values;
  const { app } = await createStandIn(options);
  const address = port
    ? await app.listen({ host, port: Number(port) })
    : await listenFrom(4000, next => app.listen({ host, port: next }));
  const accounts = Object.entries(demoAccounts).map(([name, person]) => `  ${name.padEnd(10)} ${person}`);
  console.log(
    `\nDrovik runs at ${address}\n\nSign in with the password "${demoPassword}" as\n${accounts.join('\n')}\n\nIn the drivers' network ("Community") it is\n  ${demoMember.padEnd(10)} Ann Reed, runs three lorries and a page\n\nCtrl+C ends it.`,
  );
}

async function listenFrom(port: number, listen: (port: number) => Promise<string>): Promise<string> {
  try {
    return await listen(port);
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE' || port > 4050) throw error;
    return listenFrom(port + 1, listen);
  }
}

start().catch(error => {
  console.error(error.message);
  process.exit(1);
});
