import { isKey } from '@/foundation/text';
import { asRecord, asText } from '@/server/app-types';

type GiftOutcome =
  | { state: 'sent' }
  /** The patient pays on the page; without a `paymentId` nobody tells how that ends. */
  | { state: 'page'; link: string; paymentId: string }
  /** The bank is still confirming. */
  | { state: 'waiting'; paymentId: string }
  | { state: 'insufficient-funds' }
  /** The gift may have been sent. */
  | { state: 'unclear' };

const NOT_ENOUGH = 'Insufficient funds';

/** What the server's reply to a gift says. Unlike that to a purchase, one with a `message` tells of a success. */
export function readGiftReply(body: unknown): GiftOutcome {
  const reply = asRecord(body);
  if (body === NOT_ENOUGH || reply.message === NOT_ENOUGH) return { state: 'insufficient-funds' };
  const link = asText(reply.link);
  const named = asText(reply.paymentId);
  const paymentId = isKey(named) ? named : '';
  if (link) return { state: 'page', link, paymentId };
  if (paymentId) return { state: 'waiting', paymentId };
  // Text is no answer of this server's, but for instance the start page of a hotel's network.
  return named || (typeof body === 'string' && body.trim()) ? { state: 'unclear' } : { state: 'sent' };
}
