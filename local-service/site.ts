import { proxySite } from './proxy';
import type { Site } from './service';
import { staticSite } from './static';

/** The web app: a folder with the built one, or the address of the bundler. */
export const siteFrom = (app: string | undefined): Site | undefined => {
  if (!app) return undefined;
  return app.startsWith('http') ? proxySite(app) : staticSite(app);
};
