import { type QueryKey } from '@tanstack/react-query';
import { type QueryBehaviour } from './behaviour';
import { queryClient } from './query-client';

/** So long a reply waits for its screen, in milliseconds. Whoever goes back before that has asked for nothing. */
const WAITS_FOR_SCREEN = 30_000;

/** Somebody may wait for the entry already without being allowed to ask. */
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

/** So long a screen takes to be drawn on the slowest phones, in milliseconds. */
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

/** A refusal waits for its screen as well: one that nobody has seen would be asked for once more. */
export const refusedOnScreen =
  <Place, Reply>(key: QueryKey, ask: (place: Place) => Promise<Reply>) =>
  (place: Place): Promise<Reply> =>
    ask(place).catch(async (failure: unknown) => {
      await untilShown(key);
      throw failure;
    });
