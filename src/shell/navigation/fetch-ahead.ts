import { type ComponentType } from 'react';
import { isPhoneApp } from '@/platform/device';
import { tabs } from '../tabs/tabs';
import { rootScreens } from './root-routes';

type Fetched = ComponentType & Record<'fetch' | 'preload', () => Promise<unknown>>;

const isFetched = (screen: ComponentType): screen is Fetched => 'fetch' in screen;

/** Not every browser reports that it is idle. */
const whenIdle = (task: () => void) =>
  typeof requestIdleCallback === 'function'
    ? requestIdleCallback(task, { timeout: 2000 })
    : setTimeout(task, 300);

/** Milliseconds after the last swipe. Loaded code runs at once, and by then it no longer holds up a swipe. */
const REST = 500;
const MOVES = ['scroll', 'touchmove', 'keydown'];

/** Tells how long ago the last input was, until `stop` is called. */
function watchMoves() {
  let movedAt = 0;
  const note = () => (movedAt = performance.now());
  for (const move of MOVES) document.addEventListener(move, note, { capture: true, passive: true });
  return {
    hasRested: () => performance.now() - movedAt > REST,
    stop: () => MOVES.forEach((move) => document.removeEventListener(move, note, { capture: true })),
  };
}

/**
 * Loads the code of the screens, one after the other, when the browser has nothing else to do and no tap has
 * to wait for it. What fails is loaded again when it is drawn. Phones have all code from the start.
 */
export function fetchScreensAhead() {
  if (isPhoneApp) return;
  const tabbed = tabs.map(({ screen }) => screen).filter(isFetched);
  // Emergency numbers must also work without a connection, so they come before all other screens.
  const { 'numbers-for-you': numbers, ...others } = rootScreens;
  const stacked = [numbers, ...Object.values(others)].filter(isFetched);
  // The tabs come first: the next tap is most often for one of them.
  const loads = [...tabbed.map(({ fetch }) => fetch), ...stacked.map(({ preload }) => preload)];
  const moves = watchMoves();
  const next = () => {
    if (!moves.hasRested()) setTimeout(soon, REST);
    else if (loads.length) void loads.shift()!().then(soon, soon);
    else moves.stop();
  };
  const soon = () => void whenIdle(next);
  soon();
  return () => {
    loads.splice(0);
    moves.stop();
  };
}
