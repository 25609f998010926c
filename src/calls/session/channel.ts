import { store } from '@/foundation/store';
import { setInCall } from '@/platform/audio';
import { callEngine, type CallListeners, type Joining } from '@/platform/call-engine';
import { makeWatched } from '@/platform/watched';

type Held = {
  channel: string;
  /** Whose it is: nobody else may go on hearing it. */
  patientId: string | undefined;
  /** Tells the store and the servers, once, whoever has ended it. */
  onEnded: () => void;
};

/** The one call or meeting that this device takes part in. */
const held = makeWatched<Held | undefined>(undefined);

const patientId = () => store.getState().auth.user?.user?.id;

export const heldChannel = () => held.get()?.channel;
export const watchHeldChannel = held.watch;

/** Leaves whatever is held. Harmless when nothing is. */
export async function leaveChannel() {
  const left = held.get();
  if (!left) return;
  held.set(undefined);
  stopWatching?.();
  stopWatching = undefined;
  try {
    await callEngine.leave();
  } finally {
    setInCall(false);
    left.onEnded();
  }
}

let stopWatching: (() => void) | undefined;

type Entry = Omit<Joining, 'token'> & { listeners: CallListeners; onEnded: () => void };

/**
 * Joins a channel. Another one is left first, so that nobody hears what is meant for somebody else. `held`: this device
 * is in it already, as when its screen was opened again. `left`: the patient has hung up in the meantime.
 */
export async function enterChannel(entry: Entry): Promise<'joined' | 'held' | 'refused' | 'left'> {
  const { listeners, onEnded, ...joining } = entry;
  if (heldChannel() === joining.channel && callEngine.channel() === joining.channel) return 'held';
  if (heldChannel() !== joining.channel) await leaveChannel();

  const own: Held = { channel: joining.channel, patientId: patientId(), onEnded };
  held.set(own);
  // Whoever has signed out must not stay on air.
  stopWatching?.();
  stopWatching = store.subscribe(() => {
    if (patientId() !== own.patientId) void leaveChannel();
  });
  setInCall(true);
  callEngine.listen(listeners);
  // No request gives a token; the service lets everybody in who knows the channel.
  const isIn = await callEngine.join({ ...joining, token: '' });
  if (held.get() !== own) return 'left';
  return isIn ? 'joined' : 'refused';
}
