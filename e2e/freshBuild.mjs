import { buildWebApp } from '../scripts/project.mjs';

/** Journeys never walk through an old build, nor through one that was made with other settings. */
export default async function freshBuild() {
  if (process.env.DIST || process.env.BUNDLER) return;
  if (await buildWebApp()) throw new Error('The web app could not be built.');
}
