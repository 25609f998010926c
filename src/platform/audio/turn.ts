import { makeWatched } from '../watched';

const call = makeWatched(false);

/** Ends what is heard or recorded now. */
let yieldTurn: (() => void) | undefined;

function passTurn(next?: () => void) {
  const stop = yieldTurn;
  yieldTurn = next;
  if (stop !== next) stop?.();
}

/**
 * Only one sound, film or recording runs at a time: taking the turn stops the one before. False during a
 * call, whose sound settings and microphone must stay as they are.
 */
export function takeTurn(stop: () => void): boolean {
  if (call.get()) return false;
  passTurn(stop);
  return true;
}

export function leaveTurn(stop: () => void) {
  if (yieldTurn === stop) yieldTurn = undefined;
}

export const hasTurn = (stop: () => void) => yieldTurn === stop;

export const isQuiet = () => !call.get() && !yieldTurn;

export const isInCall = call.get;
export const watchInCall = call.watch;

export function setInCall(isCalling: boolean) {
  call.set(isCalling);
  if (isCalling) passTurn();
}
