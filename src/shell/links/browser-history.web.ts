import { type NavigationState, type PartialState } from '@react-navigation/native';
import { useEffect } from 'react';
import { flushSync } from 'react-dom';
import { navigationRef } from '@/foundation/navigation';
import { backHandlers } from '@/platform/back';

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

const screensToLeave = () => (navigationRef.isReady() ? stepsIn(navigationRef.getRootState()) : 0);

/** Sheets, questions and menus are closed by the back button as well, one press each. */
const stepsInApp = () => screensToLeave() + backHandlers.count();

/** The step that the browser's present entry stands for; nothing for an entry of an earlier load. */
function stepInBrowser(): number | undefined {
  const entry = history.state as { page?: string; step?: number } | null;
  return entry?.page === page ? entry.step : undefined;
}

const stateFor = (step: number) => ({ page, step });

/** The step at which the browser was before the patient's press. */
let last = 0;

/** The browser answers a move later, with an event that looks like the patient's own press. */
let isMoving = false;

/**
 * A sheet needs this long at most to slide away. An entry made in the meantime would be one too many, and browsers
 * leave the whole page at the next press when entries were made without a touch.
 */
const CLOSING = 1000;
let closing: ReturnType<typeof setTimeout> | undefined;

/**
 * A page in a frame, such as a bank's, leaves steps of its own in the history. Going back over those changes nothing
 * and no event tells of it, so they are passed over in browsers that know which entries are the app's.
 */
function goBack(steps: number) {
  const navigation = 'navigation' in window ? window.navigation : undefined;
  const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - steps];
  if (entry) navigation?.traverseTo(entry.key);
  else history.go(-steps);
}

let isLinkDone = false;

/** Each entry that was made while the link opened has its address, and loses it once the browser stands there. */
function hideLink() {
  if (isLinkDone && !isMoving && location.pathname !== '/') history.replaceState(history.state, '', '/');
}

/** Brings the browser to the app's step: a new entry for each new screen, back over those of closed ones. */
function follow() {
  clearTimeout(closing);
  if (isMoving) return;
  if (stepInBrowser() === undefined) history.replaceState(stateFor(0), '');
  const present = stepInBrowser() ?? 0;
  last = stepsInApp();
  if (last < present) {
    isMoving = true;
    goBack(present - last);
  }
  for (let step = present + 1; step <= last; step += 1) history.pushState(stateFor(step), '');
  hideLink();
}

/** Leaves the screen in front, unless it refuses to close. */
function leaveScreen() {
  const screens = screensToLeave();
  if (screens) navigationRef.goBack();
  return screensToLeave() < screens;
}

/** The patient has pressed back or forward. What has been closed doesn't come back. */
function onPress() {
  if (isMoving) {
    isMoving = false;
    return follow();
  }
  const wanted = stepInBrowser() ?? 0;
  const isLeaving = stepInBrowser() === undefined && stepsInApp() === 0;
  let isClosing = false;
  for (let presses = last - wanted; presses > 0; presses -= 1) {
    // Drawn at once, so that the next press doesn't meet the same sheet.
    if (flushSync(() => backHandlers.press())) isClosing = true;
    else if (!leaveScreen()) break;
  }
  last = wanted;
  if (isClosing) closing = setTimeout(follow, CLOSING);
  else follow();
  if (isLeaving) history.back();
}

/** Lets the browser's back button leave a sheet or a screen before it leaves the app. */
export function useBrowserHistory() {
  useEffect(() => {
    follow();
    const stops = [navigationRef.addListener('state', follow), backHandlers.watch(follow)];
    window.addEventListener('popstate', onPress);
    return () => {
      clearTimeout(closing);
      stops.forEach((stop) => stop());
      window.removeEventListener('popstate', onPress);
    };
  }, []);
}

/**
 * A link has done its work when it is opened: a reload must not open it again. Until then it must: the page may
 * be reloaded because it was slow.
 */
export function cleanAddress() {
  isLinkDone = true;
  hideLink();
}
