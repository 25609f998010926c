import { useDeferredValue, useSyncExternalStore } from 'react';
import { navigationRef } from '@/foundation/navigation';

const watch = (changed: () => void) => navigationRef.addListener('state', changed);

/** As one text, because the same place is a new object each time. */
function look(): string {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const route = state?.routes[state.index];
  return [route?.name, route?.state?.index, route?.key].join(' ');
}

/**
 * The screen in front, for what lies above all screens: that follows once the screen itself is there. `place` changes
 * with every step of the patient.
 */
export function useTopRoute() {
  const place = useDeferredValue(useSyncExternalStore(watch, look, look));
  const [name = '', tab = ''] = place.split(' ');
  return { place, name, tab: tab ? Number(tab) : undefined };
}
