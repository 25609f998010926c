// Expo defines the function that is replaced here, so it has to load first.
import 'expo';

type Load = (file: string) => Promise<void>;

/** How the bundler fetches the file of a part that is loaded later. */
const bundler = globalThis as { __loadBundleAsync?: Load };

const noted = () =>
  typeof document === 'undefined'
    ? undefined
    : document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

/**
 * The bundler puts everything that two later parts have in common into one file, which would hold up the
 * first screen and grow with every feature. So the web build only notes that file's address in the page, and
 * it is fetched here before the first part that may need it.
 */
export function fetchSharedCodeLater() {
  const shared = noted();
  const load = bundler.__loadBundleAsync;
  if (!shared || !load) return;
  let isThere = false;
  bundler.__loadBundleAsync = async (file) => {
    // A part runs as soon as its file is there, and without the shared code it would fail until the page is
    // opened again. So the shared code comes first. The part's file is fetched meanwhile, into the browser's
    // store only: if the page itself asked for it and failed, the browser would keep the failure.
    if (!isThere) fetch(file).catch(() => {});
    await load(shared);
    isThere = true;
    await load(file);
  };
}
