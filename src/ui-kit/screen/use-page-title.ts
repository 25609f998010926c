import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { setPageTitle } from '@/platform/window';

const app = 'Halvio';

/** Names the page of a browser after the screen in front. The kit's headers do it for the screens that have one. */
export function usePageTitle(title: string | undefined) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || !title) return;
    setPageTitle(`${title} · ${app}`);
    return () => setPageTitle(app);
  }, [isFocused, title]);
}
