import { isAxiosError } from 'axios';
import { strings } from '@/foundation/strings';
import { isReading } from '@/server/client/time-limits';
import { InternalServerError, RequestError } from './errors';
import { mapAxiosError, gotNoReply } from './map-axios-error';
import { replyOf } from './reply-of';
import { patientText, refusalText } from './server-message';

/** The app's own words, for statuses whose replies say no more than "Unauthorized". */
const ownText = (status: number) => {
  if (status === 401) return strings.signInUnchecked;
  return status === 429 ? strings.tooManyRequests : undefined;
};

/** The sentence that a screen shows for any failure, mapped or straight from the HTTP client. */
export function errorText(failure: unknown): string {
  if (failure instanceof InternalServerError) return strings.someThingWentWrong;
  if (failure instanceof RequestError) return failure.message;
  if (!isAxiosError(failure)) return strings.someThingWentWrong;
  if (!failure.response) return mapAxiosError(failure).message;

  const { status, data } = failure.response;
  const own = ownText(status);
  const text = own || status >= 500 ? patientText(data) : refusalText(data);
  return text ?? own ?? strings.someThingWentWrong;
}

/** Whether the server may have done it after all: the reply got lost, or only says that something broke. */
export function isUncertain(failure: unknown): boolean {
  const known = isAxiosError(failure) ? mapAxiosError(failure) : failure;
  if (known instanceof RequestError && known.isUncertain !== undefined) return known.isUncertain;
  if (gotNoReply(known)) return true;
  const isBroken = known instanceof InternalServerError || (replyOf(known)?.status ?? 0) >= 500;
  return isBroken && errorText(failure) === strings.someThingWentWrong;
}

/** The sentence after a failed change. It may have worked, and "something went wrong" invites a repeat. */
export function writeErrorText(failure: unknown): string {
  // Some changes begin with a read. If only that has failed, nothing was changed.
  const isRead = isAxiosError(failure) && failure.config && isReading(failure.config);
  return isUncertain(failure) && !isRead ? strings.notConfirmed : errorText(failure);
}
