import { type NetworkMode, type QueryKey } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { queryClient } from './query-client';

/** What an accessor may set for its own reads beside the key and the request. */
export type QueryBehaviour = {
  enabled?: boolean;
  /** How long a reply counts as fresh, in milliseconds: 30 seconds unless it is given. */
  staleTime?: number;
  /** How long an entry outlives its last screen: 14 days unless it is given; 0 drops it with the screen. */
  gcTime?: number;
  meta?: { persist?: false };
  networkMode?: NetworkMode;
  /**
   * A screen is drawn again only for the fields that something has read. Give "all" where a result is handed to parts
   * that are drawn later than it loads, such as a sheet: they would find it as it was when the screen was last drawn.
   */
  notifyOnChangeProps?: 'all';
  refetchInterval?: number | false;
  refetchOnMount?: boolean | 'always' | ((query: { state: { dataUpdatedAt: number } }) => boolean | 'always');
  refetchOnReconnect?: boolean | 'always';
  retry?: boolean | number;
  retryDelay?: number;
  retryOnMount?: boolean;
  /** Called once for every load that has failed for good while the screen is shown. */
  onError?: (failure: Error) => void;
  /**
   * Asks while the screen is still being drawn: building a large one takes an old phone as long as the reply does. Not
   * together with a short `staleTime`: the entry would be read again when the screen is there.
   */
  asksEarly?: boolean;
};

/** A read without a value has failed. */
export async function withValue<Value>(reply: Promise<Value>): Promise<Value> {
  const value = await reply;
  if (value === undefined) throw new Error('no-data');
  return value;
}

/**
 * How long a reply is kept for its screen, in milliseconds. A patient who goes back before the screen is drawn never
 * needs it.
 */
const WAITS_FOR_SCREEN = 30_000;

/** An entry also exists where a disabled query waits for it, which has asked for nothing. */
function hasNeverAsked(key: QueryKey) {
  const { status, fetchStatus } = queryClient.getQueryState(key) ?? {};
  return status === undefined || (status === 'pending' && fetchStatus === 'idle');
}

/** How to ask for an entry while its screen is being drawn; nothing when that has been done or isn't wanted. */
export function earlyBehaviour(key: QueryKey, behaviour: QueryBehaviour) {
  if (!behaviour.asksEarly || behaviour.enabled === false || !hasNeverAsked(key)) return undefined;
  // What is asked ahead would be given up at the first failure.
  const { retry, retryDelay, networkMode, meta } = {
    ...queryClient.getDefaultOptions().queries,
    ...behaviour,
  };
  return { retry, retryDelay, networkMode, meta, gcTime: WAITS_FOR_SCREEN };
}

/** How long a screen takes to be drawn on the slowest phones, in milliseconds. */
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

/** A refusal waits for its screen as well: the screen would ask again for an entry that failed before it was there. */
export const refusedOnScreen =
  <Place, Reply>(key: QueryKey, ask: (place: Place) => Promise<Reply>) =>
  (place: Place): Promise<Reply> =>
    ask(place).catch(async (failure: unknown) => {
      await untilShown(key);
      throw failure;
    });

type FailedLoad = { error: Error | null; errorUpdatedAt: number };

/** Reports each new failure of a query; one that was in the cache before the screen opened is old news. */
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
