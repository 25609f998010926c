import { strings } from '@/foundation/strings';
import { asRecord, textOf } from '@/server/app-types';
import { errorText, gotNoReply, replyOf } from '@/server/failures';

/**
 * Why the insurer refuses, in its own words, or nothing when nobody has answered. A server that has broken down speaks of
 * its own troubles, unless it does so in both languages.
 */
export function insurerMessage(failure: unknown): string | undefined {
  const reply = replyOf(failure);
  const { message } = asRecord(reply?.data);
  const isForPatients = reply && (reply.status < 500 || typeof message === 'object');
  return isForPatients ? textOf(message) || undefined : undefined;
}

/** Why a cover couldn't be checked, for the patient who is waiting for it. */
export const coverProblem = (failure: unknown) =>
  insurerMessage(failure) ?? (gotNoReply(failure) ? strings.makeSureYourConnected : errorText(failure));
