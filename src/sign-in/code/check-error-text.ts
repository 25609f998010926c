import { strings } from '@/foundation/strings';
import {
  errorText,
  InternalServerError,
  NetworkError,
  NotConfirmedError,
  RequestError,
  UnAuthenticatedError,
} from '@/server/failures';

/** The server has looked at the code and doesn't take it. */
export const isWrongCode = (failure: unknown) =>
  failure instanceof RequestError &&
  !(failure instanceof NetworkError) &&
  !(failure instanceof NotConfirmedError) &&
  !(failure instanceof InternalServerError);

/** A refusal without words of the server's own means a wrong code; no reply says nothing about the code. */
export function checkErrorText(failure: unknown): string {
  const text = errorText(failure);
  const isWordless = failure instanceof UnAuthenticatedError || text === strings.someThingWentWrong;
  return isWrongCode(failure) && isWordless ? strings.OTPCodeIsIncorrect : text;
}
