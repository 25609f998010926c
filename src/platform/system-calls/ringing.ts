import { makeWatched } from '../watched';
import { type SystemCall } from './types';

/** The calls that ring in the page, the first one on top. */
export const ringing = makeWatched<SystemCall[]>([]);

export const stopRinging = (id: string) => ringing.set(ringing.get().filter((call) => call.id !== id));

export function ring(call: SystemCall) {
  if (ringing.get().some(({ id }) => id === call.id)) return;
  ringing.set([...ringing.get(), call]);
}
