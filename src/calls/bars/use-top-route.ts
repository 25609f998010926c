import { startTransition, useEffect, useState } from 'react';
import { navigationRef } from '@/foundation/navigation';

/** A text, because the navigation gives a new object each time, even for the same place. */
function look(): string {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const route = state?.routes[state.index];
  const { programSubscriptionId, programId } = (route?.params ?? {}) as Partial<Record<string, string>>;
  const joined = programSubscriptionId && 'joined';
  return [route?.name, route?.state?.index, route?.key, joined, programId].join(' ');
}

/**
 * The screen in front, for what lies above all screens. It changes only once the new screen has been drawn.
 * `place` changes with every step of the patient.
 */
export function useTopRoute() {
  const [place, setPlace] = useState(look);
  useEffect(() => {
    const follow = () => startTransition(() => setPlace(look()));
    follow();
    return navigationRef.addListener('state', follow);
  }, []);
  const [name = '', tab = '', , joined, programId] = place.split(' ');
  return { place, name, tab: tab ? Number(tab) : undefined, isJoinedProgram: Boolean(joined), programId };
}
