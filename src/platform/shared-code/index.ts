// Expo brings the function that is replaced here.
import 'expo';

type Load = (file: string) => Promise<void>;

/** How the bundler fetches the file of a part that is loaded later. */
const bundler = globalThis as { __loadBundleAsync?: Load };

const noted = () =>
  typeof document === 'undefined'
    ? undefined
    : document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

/**
 * The bundler puts all that two later parts have in common into one file, which would hold up the first screen and
 * grow with every feature. The build of the web app notes that file's address in the page instead, and it is fetched
 * here, before the first part that may need it.
 */
export function fetchSharedCodeLater() {
  const shared = noted();
  const load = bundler.__loadBundleAsync;
  if (!shared || !load) return;
  let isThere = false;
  bundler.__loadBundleAsync = async (file) => {
    // A part whose file is there runs as soon as it is asked for again. Without the shared code it would fail, and
    // stay failed until the page is opened anew: both are on their way together, but the part's own comes last.
    // Into the browser's store. It would keep a failed download for the page, had the page asked for it.
    if (!isThere) fetch(file).catch(() => {});
    await load(shared);
    isThere = true;
    await load(file);
  };
}
