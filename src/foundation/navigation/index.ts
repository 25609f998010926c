import { createNavigationContainerRef } from '@react-navigation/native';

type Routes = ReactNavigation.RootParamList;
type RouteName = keyof Routes;

type Navigate = (name: string, params?: object, options?: { pop?: boolean }) => void;

export const navigationRef = createNavigationContainerRef<Routes>();

/** Nothing may keep these from the patient: whoever has answered has to see the call, and "Hang up". */
export const isCall = (route: string) =>
  ['call-screen', 'incoming-call-screen', 'event-meeting'].includes(route);

let waiting: (() => void) | undefined;
/** Opens after `waiting`, and so over it. */
let waitingAbove: typeof waiting;
let isHeldBack = false;
let lastOpening = -Infinity;

/**
 * Opens a route from outside the screens. A call that comes before the container is ready, such as the message
 * that launched the app, waits for it; of several only the last is kept. Only calls open while navigation is held back.
 * `pop` goes back to the route where it is open further down, instead of opening it once more on top.
 */
export function navigate<Name extends RouteName>(
  name: Name,
  params?: Routes[Name],
  options?: { pop?: boolean },
) {
  if (isHeldBack && !isCall(name)) return;
  const go = () => {
    if (!isCall(name)) lastOpening = Date.now();
    (navigationRef.navigate as Navigate)(name, params, options);
  };
  if (navigationRef.isReady()) go();
  else waiting = go;
}

/** Opens a route over what waits to be opened, such as a link from before the sign-in, and not in its place. */
export function navigateOver(name: RouteName) {
  const below = waiting;
  waiting = undefined;
  navigate(name);
  waitingAbove = waiting;
  waiting = below;
}

/** Called by the container whenever it has become ready. */
export function releaseWaitingNavigation() {
  const steps = [waiting, waitingAbove];
  waiting = undefined;
  waitingAbove = undefined;
  steps.forEach((go) => go?.());
}

/** For a screen that nothing but a call may cover: no push or link opens anything until the returned function is called. */
export function holdNavigationBack() {
  isHeldBack = true;
  waiting = undefined;
  waitingAbove = undefined;
  return () => {
    isHeldBack = false;
  };
}

/** True when something other than a call was opened from outside the screens within the given time. */
export const hasJustOpened = (milliseconds: number) => Date.now() - lastOpening < milliseconds;

export function getCurrentRoute(): { name: string; params?: object } | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
}

/** For what a link leads to after a reply: a new patient, who came by it, is asked for their goals first. */
export function afterGoals(): Promise<void> {
  const isOver = () => getCurrentRoute()?.name !== 'patient-goals';
  if (isOver()) return Promise.resolve();
  return new Promise((resolve) => {
    const stop = navigationRef.addListener('state', () => {
      if (!isOver()) return;
      stop();
      resolve();
    });
  });
}
