import { source } from './source';
import { type NetworkSource } from './types';

const listeners = new Set<(online: boolean) => void>();
let stopSource: ReturnType<NetworkSource> | undefined;
let online = false;
let known = false;

function report(next: boolean) {
  if (known && next === online) return;
  known = true;
  online = next;
  listeners.forEach((listener) => listener(next));
}

/** Whether the device reaches the internet; false until that is known. Only known while it is watched. */
export const isOnline = () => online;

/**
 * Reports the state as soon as it is known, and then every change. Returns a function that stops it. Where the phone
 * can't tell whether the internet is reached, any answer of `server` proves it.
 */
export function watchNetwork(listener: (online: boolean) => void, server?: string): () => void {
  listeners.add(listener);
  if (stopSource) {
    if (known) listener(online);
  } else {
    stopSource = source(report, server);
  }
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    stopSource?.();
    stopSource = undefined;
    known = false;
  };
}
