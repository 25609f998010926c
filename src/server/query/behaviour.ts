import { type NetworkMode } from '@tanstack/react-query';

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
