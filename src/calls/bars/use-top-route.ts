import { startTransition, useEffect, useState } from 'react';
import { navigationRef } from '@/foundation/navigation';

/** As one text, because the same place is a new object each time. */
function look(): string {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const route = state?.routes[state.index];
  const { programSubscriptionId } = (route?.params ?? {}) as { programSubscriptionId?: string };
  return [route?.name, route?.state?.index, route?.key, programSubscriptionId && 'joined'].join(' ');
}

/**
 * The screen in front, for what lies above all screens: that follows once the screen itself is there. `place` changes
 * with every step of the patient.
 */
export function useTopRoute() {
  const [place, setPlace] = useState(look);
  useEffect(() => {
    const follow = () => startTransition(() => setPlace(look()));
    follow();
    return navigationRef.addListener('state', follow);
  }, []);
  const [name = '', tab = '', , joined] = place.split(' ');
  return { place, name, tab: tab ? Number(tab) : undefined, isJoinedProgram: Boolean(joined) };
}
