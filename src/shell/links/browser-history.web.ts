import { type NavigationState, type PartialState } from '@react-navigation/native';
import { useEffect } from 'react';
import { flushSync } from 'react-dom';
import { navigationRef } from '@/foundation/navigation';
import { backHandlers } from '@/platform/back';

type State = NavigationState | PartialState<NavigationState> | undefined;

/** Marks this page's entries. The browser's history can have others, from an earlier load of the page. */
const page = `${Date.now()}-${Math.random()}`;

/** How often the patient can go back in the app: from each screen above the first, and to the first tab. */
function stepsIn(state: State): number {
  if (!state) return 0;
  const { index = 0, type, history: visited, routes } = state;
  const own = type === 'tab' ? (visited?.length ?? 1) - 1 : index;
  return routes.reduce((steps, route) => steps + stepsIn(route.state), own);
}

const screensToLeave = () => (navigationRef.isReady() ? stepsIn(navigationRef.getRootState()) : 0);

/** The back button also closes sheets, questions and menus, one at each press. */
const stepsInApp = () => screensToLeave() + backHandlers.count();

/** The step that the browser's present entry stands for. Undefined for an entry of an earlier load. */
function stepInBrowser(): number | undefined {
  const entry = history.state as { page?: string; step?: number } | null;
  return entry?.page === page ? entry.step : undefined;
}

const stateFor = (step: number) => ({ page, step });

/** The step at which the browser was before the patient's press. */
let last = 0;

/** The browser answers a move later, with an event that looks as if the patient had pressed. */
let isMoving = false;

/**
 * Milliseconds that a sheet needs at most to slide away. An entry that is made meanwhile would be one too
 * many. After entries that were made without a touch, browsers leave the whole page at the next press.
 */
const CLOSING = 1000;
let closing: ReturnType<typeof setTimeout> | undefined;

/**
 * A page in a frame, such as a bank's, adds steps of its own to the history. Going back over them changes
 * nothing, and no event reports it. So they are skipped in browsers that know which entries are the app's.
 */
function goBack(steps: number) {
  const navigation = 'navigation' in window ? window.navigation : undefined;
  const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - steps];
  if (entry) navigation?.traverseTo(entry.key);
  else history.go(-steps);
}

let isLinkDone = false;

/** All entries that were made while the link opened have its address, until the browser comes to them. */
function hideLink() {
  if (isLinkDone && !isMoving && location.pathname !== '/') history.replaceState(history.state, '', '/');
}

/** Moves the browser to the app's step: a new entry for each new screen, and back over closed ones. */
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

/** Called when the patient has pressed back or forward. What was closed doesn't come back. */
function onPress() {
  if (isMoving) {
    isMoving = false;
    return follow();
  }
  const wanted = stepInBrowser() ?? 0;
  const isLeaving = stepInBrowser() === undefined && stepsInApp() === 0;
  let isClosing = false;
  for (let presses = last - wanted; presses > 0; presses -= 1) {
    // Drawn at once, or the next press would find the same sheet.
    if (flushSync(() => backHandlers.press())) isClosing = true;
    else if (!leaveScreen()) break;
  }
  last = wanted;
  if (isClosing) closing = setTimeout(follow, CLOSING);
  else follow();
  if (isLeaving) history.back();
}

/** Makes the browser's back button close a sheet or a screen before it leaves the app. */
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
 * Removes the link from the address once it has been opened, so that a reload doesn't open it again. Not
 * before: the patient may reload the page because it is slow.
 */
export function cleanAddress() {
  isLinkDone = true;
  hideLink();
}
