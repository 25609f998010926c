import { strings } from '@/foundation/strings';
import {
  errorText,
  InternalServerError,
  NetworkError,
  NotConfirmedError,
  replyOf,
  RequestError,
  UnAuthenticatedError,
} from '@/server/failures';

/** Refusals that say nothing of the code: the server was too busy, or asked too often. */
const UNCHECKED = [408, 429];

/** Whether the server has checked the code and refused it. */
export function isWrongCode(failure: unknown) {
  // Rarer refusals have no error class of their own.
  const status = replyOf(failure)?.status;
  if (status) return status < 500 && !UNCHECKED.includes(status);
  return (
    failure instanceof RequestError &&
    !(failure instanceof NetworkError) &&
    !(failure instanceof NotConfirmedError) &&
    !(failure instanceof InternalServerError)
  );
}

/** A refusal without words of its own means a wrong code. Without a reply nothing is known of the code. */
export function checkErrorText(failure: unknown): string {
  const text = errorText(failure);
  const isWordless = failure instanceof UnAuthenticatedError || text === strings.someThingWentWrong;
  return isWrongCode(failure) && isWordless ? strings.OTPCodeIsIncorrect : text;
}
