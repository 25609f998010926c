import { buildWebApp } from '../scripts/web-build';

/** Journeys walk through the built app, or through the one that APP names: APP=http://127.0.0.1:8081 */
export default async function buildApp() {
  process.env.APP ??= (await buildWebApp()) ?? '';
  if (!process.env.APP) throw new Error('The web app could not be built.');
}
