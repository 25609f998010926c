import { serverNow } from '@/foundation/server-time';
import { isIos } from '@/platform/device';

/** Milliseconds after which nobody waits in a call any more. So long, because a phone's own clock can be a little wrong. */
export const CALLS_FOR = 600_000;

/**
 * A phone that was off or without a network gets its pushes late, and a notice of a call can be tapped days later.
 * iPhones tell by their own clock when a push came: with the servers' one, a clock that is slow would silence each call.
 */
export const isPastCall = (sentAt: number | undefined) =>
  sentAt !== undefined && (isIos ? Date.now() : serverNow()) - sentAt > CALLS_FOR;
