import { buildWebApp } from '../scripts/project.mjs';

/** Builds the app before the journeys, unless the last build is up to date and has the same settings. */
export default async function freshBuild() {
  if (process.env.DIST || process.env.BUNDLER) return;
  const output = [];
  if (await buildWebApp({ onText: text => output.push(text) }))
    throw new Error(`The web app could not be built.\n${output.join('')}`);
}
