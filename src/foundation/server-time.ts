import { AppState } from 'react-native';
import { makeWatched } from '@/platform/watched';

/** By how many milliseconds the servers' clock is ahead of this device's. */
const lead = makeWatched(0);

/** Now, by the clock that sessions, calls and offers go by. A device whose own clock is wrong must not miss them. */
export const serverNow = () => Date.now() + lead.get();

/** Hears when `serverNow` has jumped, because this device's clock turned out wrong. Returns the end of listening. */
export const watchServerTime = lead.watch;

/**
 * A server has told its time, and its clock is ahead by something between these two. What fits is left alone: clocks
 * on the screen would otherwise jump a little with every reply.
 */
export function noteServerTime(least: number, most: number) {
  const fits = least <= lead.get() && lead.get() <= most;
  // Never so for a number that isn't one, or for a clock that was set meanwhile.
  if (!fits && least <= most) lead.set(Math.round((least + most) / 2));
}

/** A day: much longer timers run at once, and a device that sleeps lets them come late. */
const LONGEST = 86_400_000;

/** Does something at a moment of the servers' clock; soon, if that has passed. Returns what calls it off. */
export function atServerTime(moment: number, work: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(look, Math.min(Math.max(0, moment - serverNow()), LONGEST));
  };
  const stopWatching = watchServerTime(wait);
  // Android's timers stand still while the phone sleeps.
  const front = AppState.addEventListener('change', (state) => state === 'active' && wait());
  const stop = () => {
    clearTimeout(timer);
    stopWatching();
    front.remove();
  };
  const look = () => {
    // Timers can also run a little early.
    if (moment > serverNow()) return wait();
    stop();
    work();
  };
  wait();
  return stop;
}
