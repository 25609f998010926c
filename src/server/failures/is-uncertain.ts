import { isAxiosError } from 'axios';
import { strings } from '@/foundation/strings';
import { errorText } from './error-text';
import { InternalServerError, NotConfirmedError } from './errors';
import { gotNoReply, mapAxiosError } from './map-axios-error';
import { replyOf } from './reply-of';

/** Whether the server may have done what it was asked for: its reply got lost, or says only that something broke. */
export function isUncertain(failure: unknown): boolean {
  const known = isAxiosError(failure) ? mapAxiosError(failure) : failure;
  if (gotNoReply(known) || known instanceof NotConfirmedError) return true;
  const isBroken = known instanceof InternalServerError || (replyOf(known)?.status ?? 0) >= 500;
  return isBroken && errorText(failure) === strings.someThingWentWrong;
}
