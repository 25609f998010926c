import { type NetworkMode, type QueryKey } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { queryClient } from './query-client';

/** What an accessor may set for its reads, besides the key and the request. */
export type QueryBehaviour = {
  enabled?: boolean;
  /** How long a reply counts as fresh, in milliseconds: 30 seconds unless it is given. A "static" one is never read again. */
  staleTime?: number | 'static';
  /** How long an entry is kept without a screen: 14 days if missing. 0 drops it with the screen. */
  gcTime?: number;
  meta?: { persist?: false };
  networkMode?: NetworkMode;
  /**
   * A screen is drawn again only for the fields that it has read. Use "all" if the result goes to parts that
   * are drawn later, such as a sheet. Otherwise they get it as it was when the screen was last drawn.
   */
  notifyOnChangeProps?: 'all';
  refetchInterval?: number | false;
  refetchOnMount?: boolean | 'always' | ((query: { state: { dataUpdatedAt: number } }) => boolean | 'always');
  refetchOnReconnect?: boolean | 'always';
  retry?: boolean | number;
  retryDelay?: number;
  retryOnMount?: boolean;
  /** Called once for each load that finally failed while the screen was shown. */
  onError?: (failure: Error) => void;
  /**
   * Asks while the screen is still being drawn, which takes an old phone as long as the reply for a large
   * one. Not for entries with a short `staleTime`: they would be read again when the screen is there.
   */
  asksEarly?: boolean;
};

/** A reply without a value counts as a failure. */
export async function withValue<Value>(reply: Promise<Value>): Promise<Value> {
  const value = await reply;
  if (value === undefined) throw new Error('no-data');
  return value;
}

/** Milliseconds that a reply waits for its screen. If the patient goes back before, it is never needed. */
const WAITS_FOR_SCREEN = 30_000;

/** A disabled query makes an entry too, but has never asked. */
function hasNeverAsked(key: QueryKey) {
  const { status, fetchStatus } = queryClient.getQueryState(key) ?? {};
  return status === undefined || (status === 'pending' && fetchStatus === 'idle');
}

/** Asks for an entry while its screen is being drawn. Gives nothing if that was done or isn't wanted. */
export function earlyBehaviour(key: QueryKey, behaviour: QueryBehaviour) {
  if (!behaviour.asksEarly || behaviour.enabled === false || !hasNeverAsked(key)) return undefined;
  // Requests that are sent ahead have no retries unless these are given.
  const { retry, retryDelay, networkMode, meta } = {
    ...queryClient.getDefaultOptions().queries,
    ...behaviour,
  };
  return { retry, retryDelay, networkMode, meta, gcTime: WAITS_FOR_SCREEN };
}

/** Milliseconds that the slowest phones need to draw a screen. */
const DRAWN = 5000;

/** Waits until a screen shows the entry. */
function untilShown(key: QueryKey) {
  const entries = queryClient.getQueryCache();
  const isShown = () => entries.find({ queryKey: key })?.isActive();
  return new Promise<void>((resolve) => {
    if (isShown()) return resolve();
    const stop = entries.subscribe(() => isShown() && goOn());
    const timer = setTimeout(goOn, DRAWN);
    function goOn() {
      stop();
      clearTimeout(timer);
      resolve();
    }
  });
}

/** A refusal has to wait for its screen too, or the screen would ask again. */
export const refusedOnScreen =
  <Place, Reply>(key: QueryKey, ask: (place: Place) => Promise<Reply>) =>
  (place: Place): Promise<Reply> =>
    ask(place).catch(async (failure: unknown) => {
      await untilShown(key);
      throw failure;
    });

type FailedLoad = { error: Error | null; errorUpdatedAt: number };

/** Reports each new failure of a query, but not one from before the screen opened. */
export function useErrorCallback(result: FailedLoad, onError: ((failure: Error) => void) | undefined) {
  const failedAt = onError ? result.errorUpdatedAt : 0;
  const reported = useRef(failedAt);
  const report = useEffectEvent(() => {
    if (result.error) onError?.(result.error);
  });
  useEffect(() => {
    if (failedAt === reported.current) return;
    reported.current = failedAt;
    report();
  }, [failedAt]);
}
