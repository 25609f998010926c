import { useWhenInFront } from '@/foundation/navigation/hooks';
import { say } from '@/platform/aloud';
import { setPageTitle } from '@/platform/window';

const app = 'Halvio';

/** The screen that was the last to name the page. */
let latest: symbol | undefined;

/** Names the browser's page after the screen in front, and says its name on phones. The kit's headers do this. */
export function usePageTitle(title: string | undefined) {
  useWhenInFront(() => {
    if (!title) return;
    say(title);
    const own = Symbol(title);
    latest = own;
    setPageTitle(`${title} · ${app}`);
    return () => {
      // The next screen may be in front before this one has gone, and then has set its own title.
      if (latest === own) setPageTitle(app);
    };
  }, [title]);
}

/** The same for pieces that only sometimes name the page. Draws nothing. */
export function PageTitle({ title }: { title: string }) {
  usePageTitle(title);
  return null;
}
