import { useWhenInFront } from '@/foundation/navigation/hooks';
import { setPageTitle } from '@/platform/window';

const app = 'Halvio';

/** Of the screen that has named the page last. */
let latest: symbol | undefined;

/** Names the page of a browser after the screen in front. The kit's headers do it for the screens that have one. */
export function usePageTitle(title: string | undefined) {
  useWhenInFront(() => {
    if (!title) return;
    const own = Symbol(title);
    latest = own;
    setPageTitle(`${title} · ${app}`);
    return () => {
      // The next screen may come to the front before this one has left it.
      if (latest === own) setPageTitle(app);
    };
  }, [title]);
}
