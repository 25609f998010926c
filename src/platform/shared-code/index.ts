// Expo brings the function that is replaced here.
import 'expo';

type Load = (file: string) => Promise<void>;

/** How the bundler fetches the file of a part that is loaded later. */
const bundler = globalThis as { __loadBundleAsync?: Load };

const noted = () =>
  typeof document === 'undefined'
    ? undefined
    : document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

/** Starts a download that is needed next, while another file is still on its way. */
function fetchAhead(file: string) {
  document.head.append(
    Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: file }),
  );
}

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
    if (!isThere) fetchAhead(file);
    await load(shared);
    isThere = true;
    return load(file);
  };
}
