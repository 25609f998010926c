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
  bundler.__loadBundleAsync = async (file) => {
    // Files only define their modules, so they may arrive in any order.
    const downloads = [load(shared), load(file)];
    // Whoever tries again must not join a download that is about to fail.
    await Promise.allSettled(downloads);
    await Promise.all(downloads);
  };
}
