import { type NavigationState, type PartialState } from '@react-navigation/native';
import { useState, useSyncExternalStore } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { useScreenKey } from '@/foundation/navigation/hooks';

type State = NavigationState | PartialState<NavigationState> | undefined;

const routesIn = (state: State): string[] =>
  state?.routes.flatMap((route) => [route.key ?? '', ...routesIn(route.state)]) ?? [];

/** The screen in front, after those that it lies in. */
function routesInFront(state: State): { name: string; key?: string }[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route, ...routesInFront(route.state)] : [];
}

const CALLS = ['call-screen', 'incoming-call-screen', 'event-meeting'];

/** `host` is the screen that draws the window. */
function makePlace(host: string | undefined) {
  let place: string | undefined;
  const choose = (state: State) => {
    const inFront = routesInFront(state).at(-1);
    // What opens late, such as a bank's page, would hide "Hang up".
    const isCalling = inFront !== undefined && CALLS.includes(inFront.name);
    return isCalling && host && routesIn(state).includes(host) ? host : inFront?.key;
  };
  return () => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    // What outlives the screen that it came up over goes on over the next one.
    if (!place || !routesIn(state).includes(place)) place = choose(state);
    return !place || routesInFront(state).some(({ key }) => key === place);
  };
}

const subscribe = (changed: () => void) => navigationRef.addListener('state', changed);

/** Whether the screen over which this came up is in front, wherever in the app it is drawn. */
export function useIsPlaceInFront(): boolean {
  const host = useScreenKey();
  const [isInFront] = useState(() => makePlace(host));
  return useSyncExternalStore(subscribe, isInFront, isInFront);
}
