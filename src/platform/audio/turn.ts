import { makeWatched } from '../watched';

const call = makeWatched(false);

/** Ends what is heard or recorded now. */
let yieldTurn: (() => void) | undefined;

function interrupt() {
  const stop = yieldTurn;
  yieldTurn = undefined;
  stop?.();
}

/**
 * One sound, film or recording at a time: who takes the turn stops the one before. False during a call, whose sound
 * settings and microphone nobody may touch.
 */
export function takeTurn(stop: () => void): boolean {
  if (call.get()) return false;
  if (yieldTurn !== stop) interrupt();
  yieldTurn = stop;
  return true;
}

/** False when somebody else, or a call, has taken the turn since. */
export function leaveTurn(stop: () => void): boolean {
  if (yieldTurn !== stop) return false;
  yieldTurn = undefined;
  return true;
}

export const isInCall = call.get;
export const watchInCall = call.watch;

export function setInCall(isCalling: boolean) {
  call.set(isCalling);
  if (isCalling) interrupt();
}
