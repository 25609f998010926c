import { type ComponentType } from 'react';
import { isPhoneApp } from '@/platform/device';
import { tabs } from '@/shell/tabs/tabs';
import { rootScreens } from './root-routes';

type Fetched = ComponentType & { fetch: () => Promise<unknown> };

const isFetched = (screen: ComponentType): screen is Fetched => 'fetch' in screen;

/**
 * Fetches the code of the screens, one after another, when the browser has nothing else to do for the first time: no
 * tap waits for it then. What doesn't arrive is fetched again when it is drawn. Phones have it all from the start.
 */
export function fetchScreensAhead() {
  const all = isPhoneApp ? [] : [...Object.values(rootScreens), ...tabs.map(({ screen }) => screen)];
  const screens = all.filter(isFetched);
  const next = (): unknown => screens.shift()?.fetch().then(next, next);
  // Not every browser tells when it is idle.
  if (typeof requestIdleCallback === 'function') requestIdleCallback(next, { timeout: 2000 });
  else setTimeout(next, 1000);
  return () => void screens.splice(0);
}
