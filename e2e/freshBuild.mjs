import { buildWebApp } from '../scripts/project.mjs';

/** Journeys never walk through an old build, nor through one that was made with other settings. */
export default async function freshBuild() {
  if (process.env.DIST || process.env.BUNDLER) return;
  const output = [];
  if (await buildWebApp({ onText: text => output.push(text) }))
    throw new Error(`The web app could not be built.\n${output.join('')}`);
}
