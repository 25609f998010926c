import { client } from './connection';
import { offlineValues } from './offline-values';
import { type ChildListeners, RealtimeError, realtimeError, type RealtimeTarget } from './types';
import { type RealtimeClient } from './client';

export { closeRealtime, configureRealtime, reconnectRealtime } from './connection';
export { currentUser, signInWithCustomToken, signOutRealtime } from './session';
export { RealtimeError };
export type { ChildListeners, RealtimeQuery, RealtimeSettings, RealtimeTarget, RealtimeUser } from './types';

type Failed = (error: RealtimeError) => void;

/** Milliseconds. A listener without an answer from the server then gets the value that was kept. */
const OFFLINE_AFTER = 1500;
/** Milliseconds. Then a single read ends, with the kept value or a failure. */
const READ_WITHIN = 10_000;

/** Keeps the latest value of every node that is listened to, for the time without a connection. */
export const enableOfflinePersistence = (): void => offlineValues.enable();

/** Attaches a listener as soon as the client is there, unless the returned function was called before. */
function attach(
  start: (client: RealtimeClient, failed: (cause: unknown) => void) => () => void,
  onError?: Failed,
) {
  let detach: (() => void) | undefined;
  let detached = false;
  const failed = (cause: unknown) => {
    if (!detached) onError?.(realtimeError(cause));
  };
  client()
    .then((opened) => {
      if (!detached) detach = start(opened, failed);
    })
    .catch(failed);
  return () => {
    detached = true;
    detach?.();
  };
}

/**
 * Reports the node's value now and after every change, null when it is empty. Returns a function that ends
 * this one listener. `onError` hears a refusal, after which no value follows.
 */
export function onValue<T>(
  target: RealtimeTarget,
  listener: (value: T | null) => void,
  onError?: Failed,
): () => void {
  const kept = offlineValues.read(target);
  const timer = kept && setTimeout(() => listener(kept.value as T | null), OFFLINE_AFTER);
  const detach = attach(
    (opened, failed) =>
      opened.onValue(
        target,
        (value) => {
          clearTimeout(timer);
          offlineValues.keep(target, value);
          listener(value as T | null);
        },
        failed,
      ),
    (error) => {
      clearTimeout(timer);
      onError?.(error);
    },
  );
  return () => {
    clearTimeout(timer);
    detach();
  };
}

/** Reports children one by one: those already there as added, then whatever happens to them. */
export const onChild = <T>(
  target: RealtimeTarget,
  listeners: ChildListeners<T>,
  onError?: Failed,
): (() => void) => attach((opened, failed) => opened.onChild(target, listeners, failed), onError);

/** The node's value now, null when it is empty. */
export async function readOnce<T>(target: RealtimeTarget): Promise<T | null> {
  let detach = () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    return await new Promise<T | null>((resolve, reject) => {
      timer = setTimeout(() => {
        const kept = offlineValues.read(target);
        if (kept) resolve(kept.value as T | null);
        else reject(new RealtimeError('database/unavailable', 'The database did not answer in time.'));
      }, READ_WITHIN);
      detach = attach(
        (opened, failed) => opened.onValue(target, (value) => resolve(value as T | null), failed),
        reject,
      );
    });
  } finally {
    clearTimeout(timer);
    detach();
  }
}

/** Writes resolve when the server has taken them. Without a connection they wait for it. */
async function write<R>(path: string, action: (client: RealtimeClient) => Promise<R>): Promise<R> {
  try {
    const opened = await client();
    offlineValues.forget(path);
    return await action(opened);
  } catch (error) {
    throw realtimeError(error);
  }
}

/** Replaces the node. */
export const setValue = (path: string, value: unknown): Promise<void> =>
  write(path, (opened) => opened.set(path, value));

/** Replaces the given children of the node and leaves the others. */
export const mergeValue = (path: string, value: object): Promise<void> =>
  write(path, (opened) => opened.merge(path, value));
