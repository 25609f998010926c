import { isAxiosError } from 'axios';
import { strings } from '@/foundation/strings';
import { InternalServerError, RequestError } from './errors';
import { mapAxiosError } from './map-axios-error';
import { refusalText, serverMessage } from './server-message';

/** The sentence that a screen shows for any failure, mapped or straight from the HTTP client. */
export function errorText(failure: unknown): string {
  if (failure instanceof InternalServerError) return strings.someThingWentWrong;
  if (failure instanceof RequestError) return failure.message;
  if (!isAxiosError(failure)) return strings.someThingWentWrong;
  if (!failure.response) return mapAxiosError(failure).message;

  const { status, data } = failure.response;
  return (status >= 500 ? serverMessage(data, ['msg']) : refusalText(data)) ?? strings.someThingWentWrong;
}
