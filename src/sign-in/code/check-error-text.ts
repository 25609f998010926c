import { strings } from '@/foundation/strings';
import {
  errorText,
  InternalServerError,
  isPassing,
  NetworkError,
  NotConfirmedError,
  replyOf,
  RequestError,
  UnAuthenticatedError,
} from '@/server/failures';

/** Whether the server has checked the code and refused it. */
export function isWrongCode(failure: unknown) {
  // Rarer refusals have no error class of their own.
  const status = replyOf(failure)?.status;
  if (status) return !isPassing(status);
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
