import { createNavigationContainerRef } from '@react-navigation/native';

type Routes = ReactNavigation.RootParamList;
type RouteName = keyof Routes;

export const navigationRef = createNavigationContainerRef<Routes>();

let waiting: (() => void) | undefined;

/**
 * Opens a route from outside the screens. A call that comes before the container is ready, such as the message
 * that launched the app, waits for it; of several only the last is kept.
 */
export function navigate<Name extends RouteName>(name: Name, params?: Routes[Name]) {
  const go = () => (navigationRef.navigate as (name: string, params?: object) => void)(name, params);
  if (navigationRef.isReady()) go();
  else waiting = go;
}

/** Called by the container whenever it has become ready. */
export function releaseWaitingNavigation() {
  const go = waiting;
  waiting = undefined;
  go?.();
}

export function getCurrentRoute(): { name: string; params?: object } | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
}
