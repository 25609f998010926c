import { type NavigationState, type PartialState } from '@react-navigation/native';
import { useEffect } from 'react';
import { navigationRef } from '@/foundation/navigation';

type State = NavigationState | PartialState<NavigationState> | undefined;

/** Tells this page's entries from those that an earlier load of it has left in the browser's history. */
const page = `${Date.now()}-${Math.random()}`;

/** How often one can go back in the app: from each screen above the first, and from a tab to the first tab. */
function stepsIn(state: State): number {
  if (!state) return 0;
  const { index = 0, type, history: visited, routes } = state;
  const own = type === 'tab' ? (visited?.length ?? 1) - 1 : index;
  return routes.reduce((steps, route) => steps + stepsIn(route.state), own);
}

const stepsInApp = () => (navigationRef.isReady() ? stepsIn(navigationRef.getRootState()) : 0);

/** The step that the browser's present entry stands for; nothing for an entry of an earlier load. */
function stepInBrowser(): number | undefined {
  const entry = history.state as { page?: string; step?: number } | null;
  return entry?.page === page ? entry.step : undefined;
}

const stateFor = (step: number) => ({ page, step });

/** The browser answers a move later, with an event that looks like the patient's own press. */
let isMoving = false;

/** Brings the browser to the app's step: a new entry for each new screen, back over those of closed ones. */
function follow() {
  if (isMoving) return;
  if (stepInBrowser() === undefined) history.replaceState(stateFor(0), '');
  const present = stepInBrowser() ?? 0;
  const wanted = stepsInApp();
  if (wanted < present) {
    isMoving = true;
    history.go(wanted - present);
  }
  for (let step = present + 1; step <= wanted; step += 1) history.pushState(stateFor(step), '');
}

/** The patient has pressed back or forward. A screen may refuse to close, and closed ones don't come back. */
function onPress() {
  if (isMoving) {
    isMoving = false;
    return follow();
  }
  const wanted = stepInBrowser() ?? 0;
  const isLeaving = stepInBrowser() === undefined && stepsInApp() === 0;
  for (let steps = stepsInApp(); steps > wanted;) {
    navigationRef.goBack();
    const left = stepsInApp();
    if (left >= steps) break;
    steps = left;
  }
  follow();
  if (isLeaving) history.back();
}

/** Lets the browser's back button leave a screen before it leaves the app. */
export function useBrowserHistory() {
  useEffect(() => {
    follow();
    const stop = navigationRef.addListener('state', follow);
    window.addEventListener('popstate', onPress);
    return () => {
      stop();
      window.removeEventListener('popstate', onPress);
    };
  }, []);
}

/** A link has done its work when it is opened: a reload must not open it again. */
export function cleanAddress() {
  if (location.pathname !== '/') history.replaceState(history.state, '', '/');
}
