import { type NavigationState, type PartialState } from '@react-navigation/native';
import { useState, useSyncExternalStore } from 'react';
import { navigationRef } from '@/foundation/navigation';

type State = NavigationState | PartialState<NavigationState> | undefined;

const routesIn = (state: State): string[] =>
  state?.routes.flatMap((route) => [route.key ?? '', ...routesIn(route.state)]) ?? [];

/** The screen in front, after those that it lies in. */
function routesInFront(state: State): string[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route.key ?? '', ...routesInFront(route.state)] : [];
}

function makePlace() {
  let place: string | undefined;
  return () => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    // What outlives the screen that it came up over goes on over the next one.
    if (!place || !routesIn(state).includes(place)) place = routesInFront(state).at(-1);
    return !place || routesInFront(state).includes(place);
  };
}

const subscribe = (changed: () => void) => navigationRef.addListener('state', changed);

/** Whether the screen over which this came up is in front, wherever in the app it is drawn. */
export function useIsPlaceInFront(): boolean {
  const [isInFront] = useState(makePlace);
  return useSyncExternalStore(subscribe, isInFront, isInFront);
}
