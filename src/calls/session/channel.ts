import { patientId } from '@/foundation/here';
import { store } from '@/foundation/store';
import { setInCall } from '@/platform/audio';
import { callEngine, type CallListeners, type Joining, type Uplink } from '@/platform/call-engine';
import { makeWatched } from '@/platform/watched';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';

type Held = {
  channel: string;
  /** Tells the store and the servers, once, whichever way it ended. */
  onEnded: () => void;
};

/** The one call or meeting that this device takes part in. */
const held = makeWatched<Held | undefined>(undefined);

/** How well this device's own sound and picture get out of it. */
export const callUplink = makeWatched<Uplink>('detecting');

export const heldChannel = () => held.get()?.channel;
export const watchHeldChannel = held.watch;

let stopWatching: (() => void) | undefined;
/** Nothing new begins before this has ended. */
let leaving: Promise<void> | undefined;

async function leave({ onEnded }: Held) {
  try {
    await callEngine.leave();
  } finally {
    leaving = undefined;
    callUplink.set('detecting');
    setInCall(false);
    onEnded();
  }
}

/** Leaves whatever is held. Harmless when nothing is. */
export async function leaveChannel() {
  const left = held.get();
  if (left) {
    held.set(undefined);
    stopWatching?.();
    stopWatching = undefined;
    leaving = leave(left);
  }
  await leaving;
}

type Entry = Omit<Joining, 'token'> & { listeners: CallListeners; onEnded: () => void };

/**
 * Joins a channel. Another one is left first, or its people would hear this one. `held`: this device
 * is in it already, as when its screen was opened again. `left`: the patient has hung up in the meantime.
 */
export async function enterChannel(entry: Entry): Promise<'joined' | 'held' | 'refused' | 'left'> {
  const { listeners, onEnded, ...joining } = entry;
  const isHeld = () => heldChannel() === joining.channel && callEngine.channel() === joining.channel;
  if (isHeld()) return 'held';
  // A channel that has failed is left and joined again, without a call of `onEnded`.
  if (heldChannel() === joining.channel) await callEngine.leave();
  // Yet another one may have begun meanwhile. What can't be left keeps the engine, which then refuses the new one.
  while (leaving || (held.get() && heldChannel() !== joining.channel)) await leaveChannel().catch(() => {});
  if (isHeld()) return 'held';

  const own: Held = { channel: joining.channel, onEnded };
  held.set(own);
  // After a sign-out the microphone must not stay on, however long the rest of it takes.
  const owner = patientId();
  const leaveWithPatient = () => {
    if (isSessionEnding() || patientId() !== owner) leaveChannel().catch(() => {});
  };
  stopWatching?.();
  const stops = [store.subscribe(leaveWithPatient), watchSessionEnd(leaveWithPatient)];
  stopWatching = () => stops.forEach((stop) => stop());
  setInCall(true);
  callEngine.listen({ uplink: callUplink.set });
  callEngine.listen(listeners);
  // No request gives a token; the service lets everybody in who knows the channel.
  const isIn = await callEngine.join({ ...joining, token: '' }).catch(() => false);
  if (held.get() !== own) return 'left';
  return isIn ? 'joined' : 'refused';
}
