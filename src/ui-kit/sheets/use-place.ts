import { type NavigationState, type PartialState } from '@react-navigation/native';
import { useState, useSyncExternalStore } from 'react';
import { isCall, navigationRef } from '@/foundation/navigation';
import { useScreenKey } from '@/foundation/navigation/hooks';

type State = NavigationState | PartialState<NavigationState> | undefined;

const routesIn = (state: State): string[] =>
  state?.routes.flatMap((route) => [route.key ?? '', ...routesIn(route.state)]) ?? [];

/** The screen in front, after the screens that contain it. */
function routesInFront(state: State): { name: string; key?: string }[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route, ...routesInFront(route.state)] : [];
}

/** `host` is the screen that draws the window, if there is one. */
function makePlace(host: string | undefined) {
  let place: string | undefined;
  return () => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    const open = routesIn(state);
    const inFront = routesInFront(state);
    // If the screen over which it opened has gone, it now belongs to the next one.
    if (!place || !open.includes(place)) {
      const screen = inFront.at(-1);
      if (screen && isCall(screen.name)) {
        // A late window, such as a bank's page, would hide "Hang up". Unless a screen draws it, it waits.
        if (!host || !open.includes(host)) return false;
        place = host;
      } else place = screen?.key;
    }
    return !place || inFront.some(({ key }) => key === place);
  };
}

const subscribe = (changed: () => void) => navigationRef.addListener('state', changed);

/** Whether the screen over which this opened is in front, even if something else draws it. */
export function useIsPlaceInFront(): boolean {
  const host = useScreenKey();
  const [isInFront] = useState(() => makePlace(host));
  return useSyncExternalStore(subscribe, isInFront, isInFront);
}
