import { errorText, isUncertain, replyOf, RequestError } from '@/server/failures';

/** Why a purchase came to nothing. What was sent stays behind: it holds tokens, identity numbers and complaints. */
export class PurchaseFailure extends RequestError {
  readonly status?: number;
  /** The server may have done it: nobody may call it failed, or send it again unasked. */
  readonly isUncertain: boolean;

  constructor(failure: unknown) {
    super(errorText(failure));
    this.status = replyOf(failure)?.status;
    this.isUncertain = isUncertain(failure);
  }
}
