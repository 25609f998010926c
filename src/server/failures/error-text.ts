import { isAxiosError } from 'axios';
import { strings } from '@/foundation/strings';
import { InternalServerError, RequestError } from './errors';
import { firstFieldMessage, serverMessage } from './server-message';

/** The sentence that a screen shows for any failure, mapped or straight from the HTTP client. */
export function errorText(failure: unknown): string {
  if (failure instanceof InternalServerError) return strings.someThingWentWrong;
  if (failure instanceof RequestError) return failure.message;
  if (!isAxiosError(failure) || !failure.response) return strings.someThingWentWrong;

  const { status, data } = failure.response;
  const message =
    status >= 500
      ? serverMessage(data, ['msg'])
      : (serverMessage(data, ['msg', 'error', 'message', 'err']) ?? firstFieldMessage(data));
  return message ?? strings.someThingWentWrong;
}
