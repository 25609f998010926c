import { useWhenInFront } from '@/foundation/navigation/hooks';
import { setPageTitle } from '@/platform/window';

const app = 'Halvio';

/** Names the page of a browser after the screen in front. The kit's headers do it for the screens that have one. */
export function usePageTitle(title: string | undefined) {
  useWhenInFront(() => {
    if (!title) return;
    setPageTitle(`${title} · ${app}`);
    return () => setPageTitle(app);
  }, [title]);
}
